import { defineService, oldSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { worldPart } from '../World.ts'
import { packType } from './drive/packType.ts'
import { shareLink } from './lessonPlans/shareLink.ts'

interface Publication {
  resourceId: number
  place: 'school' | 'platform'
  chapterId: string
}

/** What teachers have put among the resources of their school or of the platform. */
const publications = worldPart((): Publication[] => [])

/** Packs go under their own chapter, into the places that the code of the targets names. */
const codesOfPlaces = { school: ['2', '3', '6', '7'], platform: ['5', '6', '7', '8'] }

/** Sharing out of the teacher's own drive, and of packs from homepages: by link, with a colleague, with everybody. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass/resource',
  routes: {
    'GET /shareResource': withOldToken((exchange, teacher) => {
      const { world, query } = exchange
      const isThere = query.get('resType') === packType
        ? resources(world).packs.get(Number(query.get('superiorsId')))
        : resources(world).driveOf(teacher.userId).get(Number(query.get('id')))
      if (!isThere) return oldSystem.refusal('资源不存在')
      return oldSystem.success({ shareLink: shareLink(exchange, teacher), sharePwd: query.get('pwd') ?? '' })
    }),

    'POST /addWhiteBoardShareResources': withOldToken(({ world, body }, teacher) => {
      const store = resources(world)
      const drive = store.driveOf(teacher.userId)
      const pack = String(body?.resType) === packType ? store.packs.get(Number(body.superiorsId)) : undefined
      const resourceId = pack?.id ?? Number(body?.id)
      const receiver = accounts(world).find(String(body?.telephone ?? ''))
      if (!pack && !drive.get(resourceId)) return oldSystem.refusal('资源不存在')
      if (body.telephone && !receiver) return oldSystem.refusal('该手机号尚未注册')
      if (receiver && pack) store.shares.sendPack(pack, teacher.userId, receiver.userId)
      else if (receiver) store.shares.send(drive, receiver.userId, [resourceId], '')
      const chosenChapters = { school: body.theirChapterId, platform: body.platformChapterId }
      for (const place of ['school', 'platform'] as const) {
        const chapterId = pack ? codesOfPlaces[place].includes(String(body.shareType)) && body.chapterId : chosenChapters[place]
        if (chapterId) publications(world).push({ resourceId, place, chapterId: String(chapterId) })
      }
      return oldSystem.success()
    }),
  },
  controls: {
    publications,
  },
})
