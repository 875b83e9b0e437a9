/*
 * Gives the feedback page a user's name and contact, and takes in reports. Neither route asks for
 * a token; reports are kept in a list belonging to the world.
 */
import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { worldPart } from '../World.ts'

const reports = worldPart(() => [] as Record<string, unknown>[])

/** Takes reports of problems from anybody, beside the page itself. */
export default defineService({
  base: '/newSystem/resource/common',
  routes: {
    'GET /getOldUserInfo': ({ world, query }) => {
      // Ids are compared as text, so a missing userId, which is null, matches nobody.
      const teacher = accounts(world).teachers.find(({ userId }) => String(userId) === query.get('userId'))
      if (!teacher) return newSystem.refusal('用户不存在')
      const { userIconPath, userName, telephone, email } = teacher
      return newSystem.success({ userIconPath, userName, contactWay: telephone || email })
    },

    'POST /addFeedback': ({ world, body }) => {
      const report = body as Record<string, unknown>
      if (!report.feedbackContent || report.bizType !== '2') return newSystem.refusal('反馈内容不能为空')
      // push returns the new length, so the answer carries the number of reports so far.
      return newSystem.success(reports(world).push(report))
    },
  },
})
