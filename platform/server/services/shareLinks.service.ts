/*
 * Describes a shared resource or pack to visitors, and copies it into the drive of an account
 * named by telephone or email. What is shared is found by its id across drives, or among the
 * packs. Both description routes start from the same record, of which the shorter one passes on
 * four fields. No sign-in is asked for, so the receiver is whoever the request names.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { resources, resourceTypes } from '../store/resources.ts'
import { timeText } from '../timeText.ts'
import { packType } from './drive/packType.ts'
import { pagesOf, planRecord } from './lessonPlans/records.ts'

/** The sample courseware has more pages than a preview shows. */
const coursewarePages = 12

/** Share pages know some kinds by codes of their own, and all that is a file and nothing more by one. */
const sharedTypes: Record<number, number> = {
  [resourceTypes.courseware]: 3,
  [resourceTypes.lessonPlan]: 8,
  [resourceTypes.homework]: 29,
  [resourceTypes.video]: 30,
  [resourceTypes.testPaper]: 33,
}

/** What the pages behind a share link ask. Their visitors needn't be signed in. */
export default defineService({
  base: '/services/lessons/cloudClass/resource',
  routes: {
    'GET /shareResourceInfo': (exchange) => oldSystem.success(describe(exchange)),

    'GET /shareResourceLinkInfo'(exchange) {
      const info = describe(exchange)
      // Something unknown is still answered with success, but without data.
      if (!info) return oldSystem.success()
      const { resourceName, userName, resourceType, isFolder } = info
      return oldSystem.success({ resourceName, userName, resourceType, isFolder })
    },

    'GET /shareType': () => oldSystem.success({
      cnCodeName: '教学平台',
      ext1: 'Teaching platform',
      ext2: '/services/pictures/common/brand-zh.svg',
      ext3: '/services/pictures/common/brand-en.svg',
    }),

    'GET /login/verifyEmail': ({ world, query }) => oldSystem.success(accounts(world).find(query.get('email') ?? '') !== undefined),

    'POST /addShareResources': (exchange) => receive(exchange, accounts(exchange.world).find(String(exchange.body?.telephone ?? ''))),
    'POST /addEmailShareResources': (exchange) => receive(exchange, accounts(exchange.world).find(String(exchange.body?.email ?? ''))),
  },
})

/**
 * The query's resType decides which ids are read: a pack is named by superiorsId, anything else by
 * id. The sharer of a resource is the owner of the drive it was found in. Gives null if nothing is
 * found.
 */
function describe(exchange: Exchange) {
  if (exchange.query.get('resType') === packType) return describePack(exchange)
  const found = resources(exchange.world).find(Number(exchange.query.get('id')))
  if (!found) return null
  const { resource, drive } = found
  const sharer = accounts(exchange.world).get(drive.teacherId)
  const isPlan = resource.type === resourceTypes.lessonPlan
  const pages = pagesOf(exchange, resource)
  // The plan's fields come first so that those below replace any of the same name; resourceName
  // comes from them. Folders aren't counted in fileNum. A lesson plan's path stays as stored,
  // while other paths become file addresses. previewSize is 0 without pages and 12 with any.
  return {
    ...planRecord(resource),
    resourceId: resource.id,
    resourceType: sharedTypes[resource.type] ?? 1,
    isFolder: Number(resource.isFolder),
    fileNum: drive.treeOf(resource.id)?.inside.filter(({ isFolder }) => !isFolder).length ?? 0,
    fileSize: resource.size,
    filePath: isPlan || !resource.filePath ? resource.filePath : fileAddress(exchange, resource.filePath),
    dtoList: pages,
    previewSize: pages.length && coursewarePages,
    userId: drive.teacherId,
    userName: sharer?.userName ?? '',
    logoPath: sharer?.userIconPath ?? '',
  }
}

/** Visitors see a pack as a folder. */
function describePack({ world, query }: Exchange) {
  const pack = resources(world).packs.get(Number(query.get('superiorsId')))
  if (!pack) return null
  // A pack has no drive to tell its sharer, so the query names one. An unknown user gives id 0 and
  // empty texts.
  const sharer = accounts(world).get(Number(query.get('userId')))
  return {
    resourceId: pack.id,
    resourceName: pack.chapter.label,
    resourceType: 1,
    isFolder: 1,
    fileNum: pack.files.length,
    operateTime: timeText(pack.sharedAt),
    userId: sharer?.userId ?? 0,
    userName: sharer?.userName ?? '',
    logoPath: sharer?.userIconPath ?? '',
  }
}

/**
 * Looks the one id up both as a resource and as a pack, and prefers the resource if both exist.
 * The receiver and the resource are checked before the drive is touched, so a refusal leaves
 * nothing behind.
 */
function receive({ world, body }: Exchange, receiver: Teacher | undefined) {
  const store = resources(world)
  const found = store.find(Number(body?.id))
  const pack = store.packs.get(Number(body?.id))
  const tree = found?.drive.treeOf(found.resource.id)
  if (!receiver) return oldSystem.refusal('该账号尚未注册')
  if (!tree && !pack) return oldSystem.refusal('资源不存在')
  const drive = store.driveOf(receiver.userId)
  if (tree) drive.add(tree, 0)
  else if (pack) {
    // A pack is no tree that could be added whole. Its files go one by one into a new folder named
    // after the chapter, which must exist first because they need its id: three files make one
    // folder with three entries.
    const folder = drive.create({ name: pack.chapter.label, type: resourceTypes.folder, isFolder: true })
    for (const file of pack.files) drive.add({ top: file, inside: [] }, folder.id)
  }
  return oldSystem.success()
}
