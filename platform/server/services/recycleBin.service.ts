/*
 * Lists the signed-in teacher's deleted files with the days they have left, and restores them or
 * deletes them for good. Listing only hides rows whose time has run out; it takes nothing out of
 * the bin.
 */
import { defineService, oldSystem } from '../service.ts'
import { resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'

const keptDays = 30
const soonDays = 3
const dayMs = 86_400_000

/** What teachers have deleted, page by page; after thirty days it is gone. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass/teachingTool/workbench',
  routes: {
    'GET /recycleList/:pageSize/:pageNum': withOldToken(({ world, params }, teacher) => {
      // Only full days count. After 27.5 days, 30 - 27 = 3 remain, which already marks the row as
      // soon to be deleted; after 30 full days 0 remain and the row is dropped.
      const rows = resources(world).driveOf(teacher.userId).bin
        .map(({ top, deletedAt }) => ({ top, remainingDays: keptDays - Math.floor((Date.now() - deletedAt) / dayMs) }))
        .filter(({ remainingDays }) => remainingDays > 0)
      // At least 1, because the page count divides by it.
      const pageSize = Math.max(1, Number(params.pageSize))
      const start = (Number(params.pageNum) - 1) * pageSize
      return oldSystem.success({
        total: rows.length,
        pages: Math.ceil(rows.length / pageSize),
        list: rows.slice(start, start + pageSize).map(({ top: { id, isFolder, type, name }, remainingDays }) => ({
          id, isFolder: Number(isFolder), resourceType: type, resourceName: name, remainingDays, willBeDeleted: remainingDays <= soonDays,
        })),
      })
    }),
    'PUT /restore': withOldToken(({ world, body }, teacher) => {
      // The body is a bare list of ids.
      resources(world).driveOf(teacher.userId).restore((body as unknown[]).map(Number))
      return oldSystem.success()
    }),
    'DELETE /permanentDelFiles': withOldToken(({ world, body }, teacher) => {
      resources(world).driveOf(teacher.userId).deleteForGood((body as unknown[]).map(Number))
      return oldSystem.success()
    }),
  },
})
