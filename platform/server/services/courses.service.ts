/*
 * Reads and replaces the texts of a course for signed-in teachers.
 */
import { defineService, newSystem } from '../service.ts'
import { courses } from '../store/courses.ts'
import { withAccessToken } from '../store/signedIn.ts'

/** The record of a course has an id of its own. */
const recordIdOf = (courseId: number) => courseId + 9000

export default defineService({
  base: '/services/gateway/api/resource/course',
  routes: {
    'GET /getCourseInfo': withAccessToken(({ world, query }) => {
      // The answer has both ids: course 12 has record 9012.
      const { id, texts } = courses(world).get(Number(query.get('courseId')))
      return newSystem.success({ id: recordIdOf(id), courseId: id, ...texts })
    }),
    'POST /ditCourse': withAccessToken(({ world, body }) => {
      const { id, ...texts } = body as { id: number } & Record<string, string>
      // The edit sends the record's id, so 9012 leads back to course 12. The texts are replaced as
      // a whole: a field that is not sent is gone.
      courses(world).get(Number(id) - recordIdOf(0)).texts = texts
      return newSystem.success()
    }),
  },
})
