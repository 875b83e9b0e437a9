import { defineService, newSystem } from '../service.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { withAccessToken } from '../store/signedIn.ts'

/** By kind: for teaching, plain, illustrated, in an old style, technical. Each names a picture and a presentation of the seed. */
const templates: Record<string, Record<string, string>> = {
  1: { blackboard: '黑板课堂', 'school-day': '校园时光' },
  2: { 'clear-blue': '清新蓝白', geometry: '几何留白' },
  3: { forest: '森林课堂', 'deep-sea': '海底世界' },
  4: { 'ink-mountains': '水墨远山', 'blue-porcelain': '青花雅韵' },
  5: { 'starry-sky': '星空探索', digital: '数字课堂' },
}

/** What new courseware can begin with. */
export default defineService({
  base: '/services/gateway/api/resource/resource',
  routes: {
    'GET /getCoursewareTemplateList': withAccessToken((exchange) => {
      const chosen = exchange.query.get('fileType')
      const found = Object.entries(templates).filter(([type]) => !chosen || type === chosen).flatMap(([, ofType]) => Object.entries(ofType))
      return newSystem.success(found.map(([file, resourceName]) => {
        const picture = fileAddress(exchange, `/files/courseware-template/${file}.png`)
        return { id: file, resourceName, path: picture, filePath: picture, templateFilePath: picture.replace('.png', '.pptx') }
      }))
    }),
  },
})
