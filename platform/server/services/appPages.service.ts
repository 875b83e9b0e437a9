/*
 * Serves each app's name, pictures, page and installer from its entry in the catalogue. Unknown
 * ids still get a name and the website drawing, but no page or installer. Routes are tried in
 * order, so the one with "*" has to stay last: it would also match the partner's sign-in and the
 * pages above it.
 */
import { Answer, file } from '../exchange.ts'
import { defineService } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { findApp } from '../store/apps.ts'
import { appPage } from './apps/appPage.ts'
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
      // The icon's address is relative to the page: from "/services/apps/3004/page",
      // "../3004/icon" leads to "/services/apps/3004/icon".
      return app ? appPage(app.name, app.remark, `../${app.id}/icon`) : new Answer(404, {})
    },

    /** The partner lets in whom the platform's token names. */
    'GET /partner/brontavi/loginforvelmologin'({ world, query }) {
      const checked = accounts(world).check(query.get('secretKey') ?? '', 'access')
      // The account number comes as text, so the id is turned into text for the comparison.
      const isKnown = checked.state === 'valid' && query.get('accountNumber') === String(checked.teacher.userId)
      return isKnown
        ? appPage('智慧作业', `${checked.teacher.userName}老师，今天有 3 份作业等您批改`, '/services/apps/3004/icon')
        : appPage('智慧作业', '登录失败，请从工作台重新打开', '/services/apps/3004/icon')
    },

    'GET /:id/*': ({ params }) => (findApp(params.id!)?.installer === params.rest ? file(new Uint8Array(200_000), 'application/octet-stream') : new Answer(404, {})),
  },
})
