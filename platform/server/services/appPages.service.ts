import { Answer, file } from '../exchange.ts'
import { defineService } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { findApp } from '../store/apps.ts'
import { drawCover, drawIcon, websiteDrawing } from './apps/appPicture.ts'

/** What apps bring along themselves: pictures, installers, and the web pages of those that aren't ours. */
export default defineService({
  base: '/services/apps',
  routes: {
    'GET /:id': ({ params }) => ({ name: findApp(params.id!)?.name ?? params.id }),
    'GET /:id/icon': ({ params }) => file(drawIcon(findApp(params.id!) ?? websiteDrawing), 'image/svg+xml'),
    'GET /:id/cover': ({ params }) => file(drawCover(findApp(params.id!) ?? websiteDrawing), 'image/svg+xml'),

    'GET /:id/page'({ params }) {
      const app = findApp(params.id!)
      return app ? page(app.name, app.remark, `../${app.id}/icon`) : new Answer(404, {})
    },

    /** The partner lets in whom the platform's token names. */
    'GET /partner/brontavi/loginforvelmologin'({ world, query }) {
      const checked = accounts(world).check(query.get('secretKey') ?? '', 'access')
      const isKnown = checked.state === 'valid' && query.get('accountNumber') === String(checked.teacher.userId)
      return isKnown
        ? page('智慧作业', `${checked.teacher.userName}老师，今天有 3 份作业等您批改`, '/services/apps/3004/icon')
        : page('智慧作业', '登录失败，请从工作台重新打开', '/services/apps/3004/icon')
    },

    'GET /:id/*': ({ params }) => (findApp(params.id!)?.installer === params.rest ? file(new Uint8Array(200_000), 'application/octet-stream') : new Answer(404, {})),
  },
})

function page(title: string, text: string, icon: string): Answer {
  return file(`<!doctype html><html lang="zh-CN"><meta charset="utf-8"><title>${title}</title>
<style>body{display:grid;place-content:center;justify-items:center;height:100vh;margin:0;background:#f3f9ff;color:#303133;font:18px/1.6 system-ui,sans-serif}img{width:96px}h1{margin:20px 0 4px}p{margin:0;color:#5b6573}</style>
<img src="${icon}" alt=""><h1>${title}</h1><p>${text}</p></html>`, 'text/html; charset=utf-8')
}
