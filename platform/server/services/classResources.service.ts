/*
 * Offers the shared library of presentations and videos: a client walks from the dictionary tree
 * to the chapters of a volume, then to pages of coursewares, their previews, a download or a copy
 * in the drive. Coursewares, textbooks and videos are read and never changed here; the one handler
 * that writes is the one that adds to the teacher's drive. Subjects tie the parts together, as
 * they choose both the sample file of a presentation and the videos of a chapter.
 */
import videoSeed from '../seed/videos.json' with { type: 'json' }
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { type ChapterNode, dictionary, textbookOfChapter, textbooks } from '../store/exercises/curriculum.ts'
import { resources, resourceTypes } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { coursewares, registeredId, type Volume } from './library/Library.ts'

/**
 * Cover and duration may be missing, and describeVideo treats the two differently.
 */
interface Video {
  id: number
  resourceName: string
  file: string
  cover?: string
  duration?: number
  courses: string[]
  /** Thematic entries that show it. */
  items: number[]
}

/**
 * The declared type lets entries of the seed leave out the optional fields.
 */
const videos: Video[] = videoSeed.videos

/** The file behind a presentation: one of the samples, by subject. */
const files: Record<string, string> = { 语文: 'spring-poems.pptx', 英语: 'animals-around-us.pptx' }
const otherFile = 'water-cycle.pptx'
/**
 * A textbook's path runs phase, subject, edition, grade, volume, so index 1 is the subject.
 * Subjects without an entry in the table get the water cycle sample.
 */
const fileOf = ({ textbook }: Volume) => `/files/samples/${files[textbook.path[1]!.dictName] ?? otherFile}`

/**
 * Ids arrive as text or numbers, so they are converted first. An undefined id becomes NaN, which
 * equals nothing, and the result is undefined.
 */
const find = (id: unknown) => coursewares.find((courseware) => courseware.id === Number(id))

/** The library of presentations and videos for lessons. */
export default defineService({
  base: '/services/lessons/cloudClass',
  routes: {
    /** The resource service gives what comes from the library a number of its own. */
    'POST /resource/browseResource': withOldToken(({ body }) => {
      // Takes the library's id as srcId and answers with the registered one; the other handlers
      // here go on using the library's id.
      const courseware = find(body?.srcId)
      return courseware ? oldSystem.success({ id: registeredId(courseware.id), resourceName: courseware.title }) : oldSystem.refusal('课件不存在')
    }),

    'GET /class/resource/getDictDataConfigTree': withOldToken(() => oldSystem.success(dictionary.map((phase) => ({
      ...node(phase.id, 0, phase.dictName),
      ext2: String(phase.id),
      children: phase.children!.map((course) => ({
        ...node(course.id, phase.id, course.dictName),
        ext2: String(course.id),
        children: course.children!.map((edition) => ({
          ...node(edition.id, course.id, edition.dictName),
          // A volume of a grade is a grade of its own here.
          children: edition.children!.flatMap((grade) => grade.children!.map((volume) => node(volume.id, edition.id, grade.dictName + volume.dictName))),
        })),
      })),
    })))),

    'GET /class/resource/getChapterList': withOldToken(({ query }) => {
      // The id is that of a volume, the lowest level of the dictionary tree and the last step of a
      // textbook's path.
      const textbook = textbooks.find(({ path }) => path[4]!.id === Number(query.get('id')))
      if (!textbook) return oldSystem.success([])
      // All chapters of a book share its phase and subject, so both are taken once and repeated on
      // each chapter.
      const [stage, subjectId] = textbook.path.map(({ id }) => id)
      // Calls itself for the chapters below. For a leaf the length is 0, and spreading 0 adds
      // nothing, so a leaf has no childs field at all.
      const read = ({ id, label, children }: ChapterNode): object =>
        ({ id, name: label, stage, subjectId, ...(children.length && { childs: children.map(read) }) })
      return oldSystem.success(textbook.chapters.map(read))
    }),

    'GET /class/resource/page/:index/:size': withOldToken((exchange) => {
      const { params, query } = exchange
      // Trimmed and in lower case, so a title of blanks counts as none and the chapter decides.
      const title = query.get('title')?.trim().toLowerCase()
      const found = coursewares.filter((courseware) => {
        // A title searches the whole library; chapter, stage and subject are then ignored.
        if (title) return courseware.title.toLowerCase().includes(title)
        const [phase, course] = courseware.textbook.path
        // A courseware also matches by its chapter's parent, so choosing a unit shows what belongs
        // to the chapters directly under it.
        return [courseware.chapter!.id, courseware.chapter!.pid].includes(Number(query.get('chapterId')))
          && phase!.id === Number(query.get('stage')) && course!.id === Number(query.get('subjectId'))
      })
      const size = Number(params.size)
      // Pages count from 1: index 2 with size 10 starts at 10 and takes items 10 to 19. The total
      // is counted before the cut, so the client can work out the number of pages.
      const start = (Number(params.index) - 1) * size
      return oldSystem.success({ list: found.slice(start, start + size).map((courseware) => describe(exchange, courseware)), total: found.length })
    }),

    'GET /class/resource/getResourcePreviews': withOldToken((exchange) => {
      // An unknown id gives an empty list here, where the handlers for adding and downloading
      // refuse. Slides are numbered from 1, so index 0 becomes page 1.
      const courseware = find(exchange.query.get('id'))
      return oldSystem.success(courseware?.pages().map((_page, index) => ({
        srcId: courseware.id,
        filePath: slideAddress(exchange, courseware.id, index + 1),
        sortNum: index + 1,
        title: courseware.title,
      })) ?? [])
    }),

    /** Puts it into the teacher's drive. */
    'POST /class/resource/addResource': withOldToken(({ world, body }, { userId }) => {
      const courseware = find(body?.srcId)
      if (!courseware) return oldSystem.refusal('课件不存在')
      // The drive entry points to the shared sample by its plain path, while a download gets the
      // full address made by fileAddress.
      resources(world).driveOf(userId).create({ name: courseware.title, type: resourceTypes.courseware, suffix: '.pptx', filePath: fileOf(courseware) })
      return oldSystem.success()
    }),

    'POST /class/resource/downloadResource': withOldToken((exchange) => {
      const courseware = find(exchange.body?.srcId)
      return courseware ? oldSystem.success(fileAddress(exchange, fileOf(courseware))) : oldSystem.refusal('课件不存在')
    }),

    'GET /class/resource/getThematicEducationDict': withOldToken(() => oldSystem.success({ ...videoSeed.theme, itemList: videoSeed.items })),

    'GET /class/resource/getResourceVideoDtoList': withOldToken((exchange) =>
      oldSystem.success(videos.filter(({ items }) => items.includes(Number(exchange.query.get('dictId')))).map((video) => describeVideo(exchange, video)))),

    'GET /class/resource/getCourseResourceList': withOldToken((exchange) => {
      // Goes from chapter to textbook to subject name, and videos are matched by that name, not by
      // an id.
      const course = textbookOfChapter(Number(exchange.query.get('chapterId')))?.path[1]!.dictName ?? ''
      return oldSystem.success(videos.filter(({ courses }) => courses.includes(course)).map((video) => describeVideo(exchange, video)))
    }),

    /** The address as the whiteboard's own server has it. */
    'GET /class/resource/whiteBoardResourceInfoPath': withOldToken(({ query }) => {
      const video = videos.find(({ id }) => id === Number(query.get('id')))
      return video ? oldSystem.success(`/files/samples/${video.file}`) : oldSystem.refusal('视频不存在')
    }),
  },
})

/**
 * The dictionary's name serves as both code and shown name; pid is 0 for a phase, which has
 * nothing above it.
 */
const node = (id: number, pid: number, name: string) => ({ id, pid, code: name, cnCodeName: name })

const slideAddress = (exchange: Exchange, id: number, page: number) => fileAddress(exchange, `/services/library/coursewares/${id}/${page}.svg`)

function describe(exchange: Exchange, courseware: Volume) {
  // Figures are derived from the id, so a courseware shows the same ones in each list: id 1234
  // gives 334 views and 64 downloads. Ids such as 3, 10 and 17 leave remainder 3 and have no
  // cover. The fixed size and its text agree, as 180,000 / 1024 is 175.78.
  const { id, title, textbook } = courseware
  return {
    itemId: id,
    title,
    // Some presentations have no cover.
    coverPath: id % 7 === 3 ? '' : slideAddress(exchange, id, 1),
    size: 180_000,
    formatSize: '175.78 KB',
    suffix: '.pptx',
    provinceId: 11,
    provinceName: '北京市',
    cityId: 1101,
    cityName: '北京市',
    year: 2026,
    updatedAt: '2026-09-01 08:00:00',
    dateline: 1_788_220_800,
    intro: textbook.path.map(({ dictName }) => dictName).join(' '),
    version: 1,
    viewCount: id % 900,
    downCount: id % 90,
    flagName: '',
    previewSize: courseware.pages().length,
  }
}

function describeVideo(exchange: Exchange, { id, resourceName, file, cover, duration }: Video) {
  // Without a cover the field is an empty string, but without a duration the field is left out.
  return {
    id,
    resourceName,
    coverPath: cover ? fileAddress(exchange, `/services/pictures/${cover}`) : '',
    filePath: fileAddress(exchange, `/files/samples/${file}`),
    ...(duration && { duration }),
  }
}
