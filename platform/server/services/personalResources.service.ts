/*
 * Supplies the resource center with its list of types and its search filters, and creates and
 * renames entries in a teacher's drive. The two reading routes take an access token and answer in
 * the new system's form, while the writing routes take an old token and answer in the old form.
 * Apart from the fixed list of types, everything goes through the drive of the signed-in teacher,
 * so ids are looked up there.
 */
import { defineService, newSystem, oldSystem } from '../service.ts'
import { resources, resourceTypes } from '../store/resources.ts'
import { withAccessToken, withOldToken } from '../store/signedIn.ts'
import { driveRecord } from './drive/driveRecord.ts'
import { courseIdOf, gradeIdOf } from './drive/subjects.ts'

/**
 * The order of the pairs is the order in which the types are answered.
 */
const typeNames = [
  [resourceTypes.courseware, '课件'],
  [resourceTypes.lessonPlan, '教案'],
  [resourceTypes.video, '视频'],
  [resourceTypes.picture, '图片'],
  [resourceTypes.audio, '音频'],
  [resourceTypes.file, '其他'],
]

const resource = '/oldSystem/cloudClass/resource'

/** What the resource center asks beyond the drive's own services. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /resource/resource/getResourceTypes': withAccessToken(() => newSystem.success(typeNames.map(([code, cnCodeName]) => ({ code, cnCodeName })))),

    'GET /resource/resource/getUserSearchParameter': withAccessToken(({ world }, teacher) => {
      const { records } = resources(world).driveOf(teacher.userId).list({})
      // The set drops duplicates, and the filter drops names without an id, so each course
      // answered below has one. Three records, two of one course and one of an unknown course,
      // give a single entry.
      const courses = new Set(records.map(({ course }) => course).filter(courseIdOf))
      const grades = new Set(records.map(({ grade }) => grade).filter(gradeIdOf))
      return newSystem.success({
        courseList: [...courses].map((courseName) => ({ courseId: courseIdOf(courseName), courseName })),
        gradeList: [...grades].map((gradeName) => ({ gradeId: gradeIdOf(gradeName), gradeName })),
      })
    }),

    [`POST ${resource}/addPlatformResources`]: withOldToken((exchange, teacher) => {
      const { resourceName, isFolder, parentId, resourceType } = exchange.body ?? {}
      if (!resourceName) return oldSystem.refusal('名称不能为空')
      // Only the number 1 makes a folder; true or "1" makes a file. A parentId that is missing or
      // not numeric turns into NaN and then 0.
      const created = resources(exchange.world).driveOf(teacher.userId)
        .create({ name: String(resourceName), isFolder: isFolder === 1, type: Number(resourceType), parentId: Number(parentId) || 0 })
      return oldSystem.success(driveRecord(exchange, teacher.userId, created))
    }),

    [`POST ${resource}/updateResourceName`]: withOldToken(({ world, body }, teacher) => {
      const renamed = resources(world).driveOf(teacher.userId).change(Number(body?.id), { name: String(body?.resourceName) })
      return renamed ? oldSystem.success() : oldSystem.refusal('资源不存在')
    }),

    'POST /oldSystem/cloudClass/exercise/book/updateBook': withOldToken(({ world, body }, teacher) => {
      // An exercise book is renamed as an entry of the same drive; only the field that holds the
      // name and the refusal differ from updateResourceName.
      const renamed = resources(world).driveOf(teacher.userId).change(Number(body?.id), { name: String(body?.bookName) })
      return renamed ? oldSystem.success() : oldSystem.refusal('练习不存在')
    }),
  },
})
