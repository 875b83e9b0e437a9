import { defineService, oldSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { worldPart } from '../World.ts'
import { shareLink } from './lessonPlans/shareLink.ts'

interface Publication {
  resourceId: number
  place: 'school' | 'platform'
  chapterId: string
}

/** What teachers have put among the resources of their school or of the platform. */
const publications = worldPart((): Publication[] => [])

/** Sharing out of the teacher's own drive: by link, with a colleague, with everybody. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass/resource',
  routes: {
    'GET /shareResource': withOldToken((exchange, teacher) => {
      if (!resources(exchange.world).driveOf(teacher.userId).get(Number(exchange.query.get('id')))) return oldSystem.refusal('资源不存在')
      return oldSystem.success({ shareLink: shareLink(exchange, teacher), sharePwd: exchange.query.get('pwd') ?? '' })
    }),

    'POST /addWhiteBoardShareResources': withOldToken(({ world, body }, teacher) => {
      const store = resources(world)
      const drive = store.driveOf(teacher.userId)
      const resourceId = Number(body?.id)
      const receiver = accounts(world).find(String(body?.telephone ?? ''))
      if (!drive.get(resourceId)) return oldSystem.refusal('资源不存在')
      if (body.telephone && !receiver) return oldSystem.refusal('该手机号尚未注册')
      if (receiver) store.shares.send(drive, receiver.userId, [resourceId], '')
      for (const [place, chapterId] of [['school', body.theirChapterId], ['platform', body.platformChapterId]] as const) {
        if (chapterId) publications(world).push({ resourceId, place, chapterId: String(chapterId) })
      }
      return oldSystem.success()
    }),
  },
  controls: {
    publications,
  },
})
