/*
 * Tells a teacher with an old token how many bytes are allowed and used, under the field names
 * that the old system's answer has for them.
 */
import { defineService, oldSystem } from '../service.ts'
import { resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'

/** The teacher's own cloud drive. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'GET /teachingTool/workbench/getSpaceSize': withOldToken(({ world }, teacher) => {
      const { quotaBytes, usedBytes } = resources(world).driveOf(teacher.userId)
      return oldSystem.success({ userMaxSpaceSize: quotaBytes, beUsedSpaceSize: usedBytes })
    }),
  },
})
