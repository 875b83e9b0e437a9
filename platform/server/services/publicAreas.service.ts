/*
 * Lists the public resource areas for a signed-in teacher and serves their pictures and pages
 * without a token. Whether an area has an icon decides its kind, and with it the origin of its
 * address, its ext1 and ext3 values and the way its card is drawn. The pages go three levels deep,
 * from area to subject to lesson, and the first two build their links by extending the path of the
 * current request.
 */
import { browserOrigin } from '../address.ts'
import { Answer, type Exchange, file } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { withOldToken } from '../store/signedIn.ts'
import { drawIcon } from './apps/appPicture.ts'
import { drawGround, drawRegion, type Sight } from './publicAreas/drawArea.ts'

/**
 * An area has either an icon or a sight. The card route counts on this: without an icon it takes
 * the sight as given.
 */
interface Area {
  name: string
  /** Only the sites for the whole country have an icon. */
  icon?: { colour: string; glyph: string; ground: string }
  sight?: Sight
}

/**
 * The keys serve as ids in the list and as the :area part of addresses, so renaming one changes
 * its links. A ground is written without '#', which drawGround puts in front.
 */
const areas: Record<string, Area> = {
  lessons: { name: '名师课堂', icon: { colour: 'blue', ground: 'd9ecff', glyph: 'M4 5h16v10H4zM12 15v4m-3 0h6M10 8l4 2-4 2z' } },
  library: { name: '数字图书馆', icon: { colour: 'orange', ground: 'fff0d6', glyph: 'M12 7c-2-1.500-5-2-8-2v12c3 0 6 .5 8 2 2-1.500 5-2 8-2V5c-3 0-6 .5-8 2zm0 0v12' } },
  science: { name: '科普影院', icon: { colour: 'teal', ground: 'd8f5f0', glyph: 'M10 4h4m-3 0v6l-5 8a1.500 1.500 0 0 0 1.300 2h9.400a1.500 1.500 0 0 0 1.300-2l-5-8V4M8.500 15h7' } },
  zhejiang: { name: '浙江省', sight: 'lake' },
  jiangsu: { name: '江苏省', sight: 'bridge' },
  shanghai: { name: '上海市', sight: 'towers' },
  beijing: { name: '北京市', sight: 'gate' },
  hainan: { name: '海南省', sight: 'sea' },
  sichuan: { name: '四川省', sight: 'bamboo' },
  guizhou: { name: '贵州省', sight: 'mountains' },
  gansu: { name: '甘肃省', sight: 'desert' },
}

/** What each site offers, by subject. */
const subjects: Record<string, string[]> = {
  语文: ['大青树下的小学', '花的学校', '秋天的雨'],
  数学: ['时、分、秒', '测量', '分数的初步认识'],
  科学: ['水的循环', '月相的变化', '种子发芽了'],
}

/** The areas of national public resources, and a small site of several pages for each. */
export default defineService({
  base: '/services',
  routes: {
    'GET /gateway/api/oldSystem/cloudClass/class/resource/gainArea': withOldToken((exchange) => oldSystem.success(
      Object.entries(areas).map(([id, { name, icon }]) => ({
        id,
        // Sites for the whole country stand elsewhere; those of the regions are the platform's own.
        code: `${icon ? browserOrigin('public-resources', exchange) : exchange.origin}/services/public-areas/${id}`,
        cnCodeName: name,
        ext1: icon ? `/services/public-areas/${id}/icon.svg` : '',
        ext2: `/services/public-areas/${id}/card.svg`,
        ext3: icon ? '1' : '0',
        ext4: '浙江省',
      })),
    )),

    'GET /public-areas/:area/icon.svg': withArea(({ icon }) => file(icon ? drawIcon(icon) : '', 'image/svg+xml')),
    'GET /public-areas/:area/card.svg': withArea(({ icon, sight }) => file(icon ? drawGround(icon.ground) : drawRegion(sight!), 'image/svg+xml')),

    'GET /public-areas/:area': withArea(({ name }, { path }) =>
      page(name, '选择学科', Object.keys(subjects).map((subject) => link(`${path}/${subject}`, subject)))),
    'GET /public-areas/:area/:subject': withArea(({ name }, { path, params: { subject = '' } }) =>
      page(`${name} · ${subject}`, '选择课题', (subjects[subject] ?? []).map((lesson) => link(`${path}/${lesson}`, lesson)))),
    'GET /public-areas/:area/:subject/:lesson': withArea(({ name }, { params: { subject = '', lesson = '' } }) =>
      page(`${name} · ${subject}`, lesson, ['教学视频 12 分钟', '课件 18 页', '随堂练习 6 题'].map((text) => `<section>${text}</section>`))),
  },
})

/**
 * Looks the area up once for all pages and pictures. An unknown id is answered with 404 before the
 * wrapped handler runs, so handlers can count on an area.
 */
function withArea(answer: (area: Area, exchange: Exchange) => Answer) {
  return (exchange: Exchange) => {
    const area = areas[exchange.params.area!]
    return area ? answer(area, exchange) : new Answer(404, {})
  }
}

/**
 * Gives one finished section, the form in which page expects its content.
 */
const link = (address: string, text: string) => `<section><a href="${address}"><h2>${text}</h2></a></section>`

/**
 * The sections must be finished markup, since they are joined as they are. The title appears both
 * in the browser's tab and in the header, while the heading gets a section of its own above the
 * others. The body tags are left out, which HTML allows.
 */
function page(title: string, heading: string, sections: string[]): Answer {
  return file(`<!doctype html><html lang="zh-CN"><meta charset="utf-8"><title>${title}</title>
<link rel="stylesheet" href="/services/pages/school-systems.css"><header><h1>${title}</h1></header>
<main><section><h2>${heading}</h2></section>${sections.join('')}</main></html>`, 'text/html; charset=utf-8')
}
