import { defineService } from '../service.ts'
import { appPage } from './apps/appPage.ts'

/** Sites that the teacher space opens in windows of their own. */
export default defineService({
  base: '/services/companions',
  routes: {
    'GET /assistant': () => appPage('AI 助手', '今天想准备哪一课？', '/services/apps/3004/icon'),
    'GET /question-review/:id': ({ params }) => appPage('试题讲评', `第 ${Number(params.id)} 号试卷`, '/services/apps/3004/icon'),
  },
})
