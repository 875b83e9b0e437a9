/*
 * Lists up to eight files from the teacher's own drive, without folders, as drive records with a
 * cover added. A picture is its own cover; other files get one by name from the covers folder.
 */
import { existsSync } from 'node:fs'
import { basename, extname, join } from 'node:path'
import { defineService, newSystem } from '../service.ts'
import { resources, resourceTypes } from '../store/resources.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { driveRecord } from './drive/driveRecord.ts'

const mostShown = 8
const covers = join(import.meta.dirname, '../pictures/covers')

/** What the teacher has worked on last. */
export default defineService({
  base: '/services/gateway/api/resource/resource',
  routes: {
    'GET /getNewestResourceList': withAccessToken((exchange, teacher) => {
      const { records } = resources(exchange.world).driveOf(teacher.userId).list({ where: ({ isFolder }) => !isFolder, page: 1, pageSize: mostShown })
      return newSystem.success(records.map((resource) => {
        const record = driveRecord(exchange, teacher.userId, resource)
        return { ...record, coverPath: resource.type === resourceTypes.picture ? record.filePath : coverOf(resource.filePath) }
      }))
    }),
  },
})

/** The samples have covers of their own, uploads don't. */
function coverOf(filePath: string): string {
  // Only the file name counts, not its folder or type: "x/lesson.pptx" looks for "lesson.svg".
  const name = `${basename(filePath, extname(filePath))}.svg`
  // An empty path is ruled out first, as it would look for a file called ".svg". No cover gives an
  // empty string, not a missing field.
  return filePath && existsSync(join(covers, name)) ? `/services/pictures/covers/${name}` : ''
}
