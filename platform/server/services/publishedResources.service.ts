/*
 * Builds a fixed catalogue once, when the module loads, and answers searches over it. Both routes
 * narrow that catalogue with the same text search: one tells which kinds occur among the matches,
 * the other gives a page of them. The catalogue is shared by all worlds, and only the authors'
 * names and pictures are looked up in the world of the request.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { pageOf, resourceTypes } from '../store/resources.ts'
import { withAccessToken } from '../store/signedIn.ts'

/** Subjects with what a term brings. Each topic is published as several kinds of resources. */
const topics: Record<string, string[]> = {
  '三年级数学': ['时、分、秒', '万以内的加法', '测量', '倍的认识', '长方形和正方形', '分数的初步认识'],
  '三年级语文': ['大青树下的小学', '花的学校', '去年的树', '秋天的雨', '富饶的西沙群岛'],
  '三年级英语': ['Hello', 'Colours', 'Look at me', 'We love animals'],
}

const kinds = [
  { type: resourceTypes.courseware, name: '课件' },
  { type: resourceTypes.lessonPlan, name: '教案' },
  { type: resourceTypes.video, name: '视频' },
  { type: 2, name: '试卷' },
]

/**
 * Each topic gets three resources: courseware, a lesson plan, and a test paper for even lessons or
 * a video for odd ones. The inner index counts after that filter, so it runs from 0 to 2. Unit 1,
 * lesson 2, index 2 gives id 7000 + 100 + 20 + 2 = 7122. Ids stay distinct while a subject has at
 * most ten topics.
 */
const published = Object.entries(topics).flatMap(([subject, names], unit) => names.flatMap((topic, lesson) =>
  kinds.filter((_kind, index) => index < 2 || (lesson + index) % 2).map(({ type, name }, index) => ({
    id: 7000 + unit * 100 + lesson * 10 + index,
    resourceName: `${topic} ${name}`,
    resourceType: type,
    chapterId: 300 + unit * 10 + lesson,
    sourceType: 1,
    chapterNameList: [subject, '上册', topic],
    cover: lesson % 4 + 1,
    author: `1380000000${1 + (lesson + index) % 2}`,
    likeNum: (lesson * 7 + index * 3) % 40,
    downloadNum: (lesson * 13 + index * 5) % 90,
  }))))

function find(text: string | null) {
  // An empty or absent search is contained in every text and so finds everything.
  const sought = (text ?? '').trim().toLowerCase()
  return published.filter(({ resourceName, chapterNameList }) => `${resourceName} ${chapterNameList.join(' ')}`.toLowerCase().includes(sought))
}

/** What teachers have published, as the search of the teacher space finds it. */
export default defineService({
  base: '/services/gateway/api/resource/ai',
  routes: {
    'GET /getResourceTypeList': withAccessToken(({ query }) => {
      const found = new Set(find(query.get('search')).map(({ resourceType }) => resourceType))
      // The ids are positions in this answer and shift with the search; dictCode is what
      // getResourcePage compares with resourceType.
      return newSystem.success(kinds.filter(({ type }) => found.has(type)).map(({ type, name }, id) => ({ id: id + 1, dictCode: String(type), dictName: name, ext1: '' })))
    }),
    'GET /getResourcePage': withAccessToken((exchange) => {
      const { query } = exchange
      const type = query.get('resourceType')
      const pageNum = Number(query.get('pageNum')) || 1
      const { records, ...counts } = pageOf(
        find(query.get('search')).filter(({ resourceType }) => !type || String(resourceType) === type), pageNum, Number(query.get('pageSize')) || 12)
      return newSystem.success({ records: records.map((record) => withAuthor(exchange, record)), ...counts, current: pageNum })
    }),
  },
})

/**
 * Takes the author's account key and the cover number out of the record and puts a name, a picture
 * and an address in their place. An unknown author yields empty texts.
 */
function withAuthor({ world }: Exchange, { author, cover, ...record }: typeof published[number]) {
  const { userName = '', userIconPath = '' } = accounts(world).find(author) ?? {}
  return { ...record, coverPath: `/services/pictures/pages/page-${cover}.svg`, userName, userIconPath }
}
