/*
 * Keeps lesson plans as resources in a teacher's drive and serves their editing, listing, previews
 * and sharing. Which courseware goes with a plan is held apart from the drives, in a map of the
 * world from plan id to resource ids. That map stores bare ids and isn't told when a resource
 * goes, so reading it checks each id against the drive. A control beside the routes writes plans
 * straight into the demo teacher's drive.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { resources, resourceTypes } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { timeText } from '../timeText.ts'
import { worldPart } from '../World.ts'
import { planTemplates } from './lessonPlans/planTemplates.ts'
import { pagesOf, planRecord } from './lessonPlans/records.ts'
import { shareLink } from './lessonPlans/shareLink.ts'

/** Which courseware belongs to which plan. */
const associations = worldPart(() => new Map<number, number[]>())

/** The resource service as the lesson plans use it. */
export default defineService({
  base: '/services/lessons/cloudClass/resource',
  routes: {
    'POST /addOrEditTeachingPlan': withOldToken((exchange, teacher) => {
      const { id, parentId, resourceName, parsingContent, filePath } = exchange.body ?? {}
      const drive = resources(exchange.world).driveOf(teacher.userId)
      // These fields are written on every save, so an edit that sends no content or filePath
      // empties them.
      const fields = { name: String(resourceName), content: String(parsingContent ?? ''), filePath: String(filePath ?? ''), suffix: '.pdf', type: resourceTypes.lessonPlan }
      // A missing or zero id creates a plan. parentId counts only then: an edit leaves the plan in
      // its folder.
      const plan = id ? drive.change(Number(id), fields) : drive.create({ ...fields, parentId: Number(parentId ?? 0) })
      return plan ? oldSystem.success({ ...planRecord(plan), userId: teacher.userId }) : oldSystem.refusal('教案不存在')
    }),

    'POST /addWhiteBoardShareResources': withOldToken(({ world, body }, teacher) => {
      const receiver = accounts(world).find(String(body?.telephone ?? ''))
      const store = resources(world)
      // Taken from the sender's own drive, so only a plan found there can be passed on.
      const tree = store.driveOf(teacher.userId).treeOf(Number(body?.id))
      if (!receiver) return oldSystem.refusal('该手机号尚未注册')
      if (!tree) return oldSystem.refusal('教案不存在')
      // Reached only when both the receiver and the plan were found. The parent 0 is also what a
      // new plan gets when no folder is named.
      store.driveOf(receiver.userId).add(tree, 0)
      return oldSystem.success()
    }),

    'GET /shareResource': withOldToken((exchange, teacher) => oldSystem.success({ shareLink: shareLink(exchange, teacher) })),

    'GET /page': withOldToken((exchange, teacher) => oldSystem.success(listPage(exchange, teacher))),

    'POST /association/getResourceAssociationByResourceId': withOldToken(({ world, body }, teacher) => {
      const drive = resources(world).driveOf(teacher.userId)
      // Joins the lists of all plans asked for; a plan without a list adds nothing, and courseware
      // of two plans appears twice.
      const ids = (body?.resourceIds as unknown[] ?? []).flatMap((id) => associations(world).get(Number(id)) ?? [])
      // Drops ids that the teacher's drive doesn't have, so the answer may be shorter than the
      // stored list.
      const found = ids.map((id) => drive.get(id)).filter((resource) => resource !== undefined)
      // An association has no id of its own: it goes by the id of the resource, which is what the
      // route for deleting compares with.
      return oldSystem.success(found.map(({ id, name, updatedAt }) => ({
        associationId: id, resourceId: id, resourceName: name, updateTime: timeText(updatedAt),
      })))
    }),

    // The list is the whole set from then on.
    'POST /association/addResourceAssociation': withOldToken(({ world, body }) => {
      // Ids become numbers on both sides, because a Map treats 5 and '5' as different keys and the
      // other routes look up numbers.
      associations(world).set(Number(body?.resourceId), (body?.resourceIds as unknown[] ?? []).map(Number))
      return oldSystem.success()
    }),

    'POST /association/del': withOldToken(({ world, body }) => {
      const planId = Number(body?.resourceId)
      // Filters into a new array and stores that. An id that isn't in the list changes nothing,
      // and a plan without a list gets an empty one.
      associations(world).set(planId, (associations(world).get(planId) ?? []).filter((id) => id !== Number(body?.associationId)))
      return oldSystem.success()
    }),

    'GET /selectById//:id': withOldToken((exchange) => {
      const found = resources(exchange.world).find(Number(exchange.params.id))
      return found ? oldSystem.success({ ...planRecord(found.resource), parentId: found.resource.parentId, previewDtoList: pagesOf(exchange, found.resource) }) : oldSystem.refusal('资源不存在')
    }),
  },
  controls: {
    /** Keeps a plan in the demo teacher's drive, {name, content, folder}, and answers its id and that of the folder. */
    writePlan(world, { name = '教案', content = '', folder }: { name?: string; content?: string; folder?: string }) {
      const drive = resources(world).driveOf(1001)
      // The folder is looked up by name and never created. The first match counts; without a
      // match, or without a folder asked for, the plan gets parent 0.
      const parentId = drive.list({ where: (resource) => resource.isFolder && resource.name === folder }).records[0]?.id ?? 0
      const plan = drive.create({ name, content, parentId, suffix: '.pdf', type: resourceTypes.lessonPlan })
      return { id: plan.id, parentId }
    },
  },
})

function listPage(exchange: Exchange, teacher: Teacher) {
  const type = Number(exchange.query.get('resourceType'))
  // Templates don't lie in the teacher's drive, so they are answered before it is searched.
  if (type === resourceTypes.lessonPlanTemplate) return { list: planTemplates(exchange) }
  // Folders are included whatever type is asked for, so a plan's parentId can be matched to a
  // folder in the same list.
  const { records } = resources(exchange.world).driveOf(teacher.userId).list({ where: (resource) => resource.isFolder || resource.type === type })
  return { list: records.map(({ id, parentId, name, isFolder }) => ({ id, parentId, resourceName: name, isFolder: Number(isFolder) })) }
}
