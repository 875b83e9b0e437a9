import textbooks from '../seed/textbooks.json' with { type: 'json' }
import { defineService, newSystem } from '../service.ts'
import { withAccessToken } from '../store/signedIn.ts'

interface Entry {
  id: string
  dictName: string
  children?: Entry[]
}

type Branch = [name: string, inside?: Branch[]]

/** Names become entries whose ids say where they stand: "b-1-2". */
function entriesOf(branches: Branch[], prefix: string): Entry[] {
  return branches.map(([dictName, inside], index) => {
    const id = `${prefix}-${index + 1}`
    return { id, dictName, ...(inside && { children: entriesOf(inside, id) }) }
  })
}

const { kinds, basic, special, occupation, chapters } = textbooks as unknown as {
  kinds: { resourceType: number; resourceTypeName: string }[]
  basic: Branch[]
  special: Branch[]
  occupation: Branch[]
  /** By the name of the subject. */
  chapters: Record<string, Branch[]>
}
const basicEntries = entriesOf(basic, 'b')

/** Textbooks down to the volume, and their chapters. */
export default defineService({
  base: '/services/gateway/api/resource',
  routes: {
    // The school of the header may teach only some kinds; the demo schools teach basic and special education.
    'GET /dict/getEducationList': withAccessToken(({ headers }) =>
      newSystem.success(headers.campusid === '0' ? kinds : kinds.slice(0, 2))),
    'GET /dict/getBasicEducationList': withAccessToken(() => newSystem.success(basicEntries)),
    'GET /dict/getEspecialList': withAccessToken(() => newSystem.success(entriesOf(special, 's'))),
    'GET /dict/getOccupationList': withAccessToken(() => newSystem.success(entriesOf(occupation, 'o'))),

    // This one answers its code as text.
    'POST /chapter/getChapters': withAccessToken(({ body }) => {
      const subject = basicEntries.flatMap(({ children = [] }) => children).find(({ id }) => id === body?.courseId)?.dictName
      return { code: '0', msg: '', data: chaptersOf(chapters[subject ?? ''] ?? chapters.other!, String(body?.volumeId ?? '')) }
    }),
  },
})

function chaptersOf(branches: Branch[], prefix: string): { id: string; label: string; children?: unknown[] }[] {
  return branches.map(([label, inside], index) => {
    const id = `${prefix}-${index + 1}`
    return { id, label, ...(inside && { children: chaptersOf(inside, id) }) }
  })
}
