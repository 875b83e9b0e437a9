/*
 * Lists, searches and changes a teacher's apps, which are kept per world and user id. Each route
 * gets its teacher from the access token, picks apps from that teacher's set and turns them into
 * records for the client. The records depend on the request too: its language chooses the words,
 * and its origin decides where an app opens.
 */
import { deployment } from '../address.ts'
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import { type App, appsOf } from '../store/apps.ts'
import { pageOf } from '../store/resources.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { websiteDrawing } from './apps/appPicture.ts'

/**
 * User ids for whom the homework role is confirmed; everyone else gets false.
 */
const teachersWithHomework = new Set([1001])

/** The catalogue of apps, and the few that each teacher has on the workbench. */
export default defineService({
  base: '/services/gateway/api/resource',
  routes: {
    'GET /apply/getApplyList': withAccessToken((exchange, teacher) => {
      const { query, world } = exchange
      const sought = (query.get('search') ?? '').trim().toLowerCase()
      // Both filters are optional: without a type each category passes, and without a search text
      // each name does.
      const found = appsOf(world, teacher.userId).apps.filter((app) =>
        (!query.get('theirType') || app.category === query.get('theirType'))
        && namesOf(app).includes(sought))
      // A missing, zero or unreadable number falls back to page 1 and 10 records. What else the
      // page carries goes out beside the records.
      const { records, ...counts } = pageOf(found, Number(query.get('pageNum')) || 1, Number(query.get('pageSize')) || 10)
      return newSystem.success({ records: records.map((app) => appRecord(exchange, app)), ...counts })
    }),

    'GET /apply/getApplyListBySearch': withAccessToken((exchange, teacher) => {
      const sought = (exchange.query.get('search') ?? '').toLowerCase()
      const found = appsOf(exchange.world, teacher.userId).apps.filter((app) => namesOf(app).includes(sought))
      return newSystem.success(found.map((app) => appRecord(exchange, app)))
    }),

    'GET /apply/getUserApplyList': withAccessToken((exchange, teacher) =>
      newSystem.success(appsOf(exchange.world, teacher.userId).main.map((app) => appRecord(exchange, app)))),

    'POST /apply/addOrEditUserApply': withAccessToken(({ world, body }, teacher) => {
      // The list in the body replaces the old one whole, so an app that it leaves out is gone from
      // the workbench. Ids may come as numbers and are kept as text.
      appsOf(world, teacher.userId).mainIds = (body.applyIds as unknown[]).map(String)
      return newSystem.success()
    }),

    'POST /apply/saveApply': withAccessToken(({ world, body }, teacher) => {
      if (!body?.applyName || !body.skipPath) return newSystem.refusal('名称和网址不能为空')
      // The drawing is spread first, then the teacher's own name and address are added to it.
      appsOf(world, teacher.userId).addWebsite({ ...websiteDrawing, name: String(body.applyName), opens: String(body.skipPath) })
      return newSystem.success()
    }),

    'POST /apply/delApply': withAccessToken(({ world, body }, teacher) =>
      (appsOf(world, teacher.userId).remove(String(body?.id)) ? newSystem.success() : newSystem.refusal('该应用不能删除'))),

    'GET /smart/homework/verifyJobRole': withAccessToken((_exchange, teacher) => newSystem.success(teachersWithHomework.has(teacher.userId))),
  },
})

/**
 * Lower case, so callers must lower the text they look for as well.
 */
const namesOf = (app: App) => `${app.name} ${app.english?.name}`.toLowerCase()

function appRecord(exchange: Exchange, app: App) {
  const { origin, headers } = exchange
  // Without the header this reads "undefined", which counts as not Chinese; an app without English
  // words keeps its Chinese ones.
  const words = String(headers['accept-language']).startsWith('zh') ? app : app.english ?? app
  const own = `${origin}/services/apps/${app.id}`
  return {
    id: app.id,
    applyName: words.name,
    remark: words.remark,
    applyType: app.type,
    theirType: app.category,
    iconPath: `${own}/icon`,
    coverPath: `${own}/cover`,
    skipPath: app.type === 3 ? '' : addressOf(app, origin),
    downloadPath: app.installer ? `${own}/${app.installer}` : '',
    userType: app.isSystem ? 1 : 0,
  }
}

/** Our own apps stand beside the one that asks, everything else on a page of its own. */
function addressOf({ id, opens = '' }: App, origin: string): string {
  if (/^\w+:\/\//.test(opens)) return opens
  // Has to come before the split below, which would take "partner" for the name of an app.
  if (opens === 'partner') return `${origin}/services/apps/partner/brontavi/loginforvelmologin`
  // "notes#/list" splits into the app "notes" and the route "#/list". An empty value gives no app
  // and ends at the app's own page.
  const [, app, route] = /^(\w+)(.*)$/.exec(opens) ?? []
  // Here the apps share one host, so the name becomes a folder: "/notes/#/list".
  if (app && origin.includes(`//${deployment}.`)) return `${origin}/${app}/${route}`
  // Elsewhere each app has its own host: the first label, such as "webmine", is swapped for
  // "notes", and "/#/list" follows.
  return app ? `${origin.replace(/\/\/\w+/, `//${app}`)}/${route}` : `${origin}/services/apps/${id}/page`
}
