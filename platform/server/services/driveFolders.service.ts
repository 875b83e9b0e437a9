/*
 * Serves the folder side of a teacher's drive. Each route takes the drive that belongs to the
 * signed-in teacher, turns the ids of the request into numbers and lets the drive do the work.
 * Resources go out through driveRecord, while the folder picker gets bare nodes nested by
 * folderTree.
 */
import { defineService, oldSystem } from '../service.ts'
import { type Resource, resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { driveRecord } from './drive/driveRecord.ts'

interface FolderNode {
  id: string
  resourceName: string
  children: FolderNode[]
}

/** The teacher's own drive in the old system: folders, moving, copying and deleting. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'GET /resource/selectById/:id': withOldToken((exchange, teacher) => {
      const resource = resources(exchange.world).driveOf(teacher.userId).get(Number(exchange.params.id))
      return resource ? oldSystem.success(driveRecord(exchange, teacher.userId, resource)) : oldSystem.refusal('资源不存在')
    }),

    'GET /resource/moveFolderResourceList': withOldToken(({ world }, teacher) => {
      const { records } = resources(world).driveOf(teacher.userId).list({ where: ({ isFolder }) => isFolder, sortBy: 'name', ascending: true })
      return oldSystem.success(folderTree(records, 0))
    }),

    'POST /resource/getChildrenResourceList': withOldToken((exchange, teacher) => {
      // The body is itself the list of folder ids, and no body counts as an empty list.
      const inside = resources(exchange.world).driveOf(teacher.userId).inside((exchange.body as unknown[] ?? []).map(Number))
      return oldSystem.success(inside.map((resource) => driveRecord(exchange, teacher.userId, resource)))
    }),

    'POST /resource/zumbraMoveResource': withOldToken(({ world, body }, teacher) => {
      const ids = (body?.resourceList as { id: unknown }[] ?? []).map(({ id }) => Number(id))
      // A missing or unreadable parentId becomes 0, which is the top of the drive.
      const isMoved = resources(world).driveOf(teacher.userId).move(ids, Number(body?.parentId) || 0)
      return isMoved ? oldSystem.success() : oldSystem.refusal('不能移动到该文件夹')
    }),

    'POST /resource/addWhiteBoardPlatformResourcesTranscript': withOldToken((exchange, teacher) => {
      const drive = resources(exchange.world).driveOf(teacher.userId)
      const tree = drive.treeOf(Number(exchange.body?.id))
      if (!tree) return oldSystem.refusal('资源不存在')
      // The copy lands beside its original, so "Unit 1" gets a neighbour "Unit 1 - 副本".
      const copy = drive.add(tree, tree.top.parentId, `${tree.top.name} - 副本`)
      return oldSystem.success(driveRecord(exchange, teacher.userId, copy))
    }),

    'POST /textbook/delQuoteResource': withOldToken(({ world, body }, teacher) => {
      resources(world).driveOf(teacher.userId).delete((body as { resourceId: unknown }[] ?? []).map(({ resourceId }) => Number(resourceId)))
      return oldSystem.success()
    }),
  },
})

/**
 * Starts at parent 0 and calls itself for each folder found: 4 under 0 and 9 under 4 give 4 with 9
 * inside. Siblings keep the order of the list, so sorting it beforehand sorts every level.
 */
function folderTree(folders: Resource[], parentId: number): FolderNode[] {
  return folders
    .filter((folder) => folder.parentId === parentId)
    .map(({ id, name }) => ({ id: String(id), resourceName: name, children: folderTree(folders, id) }))
}
