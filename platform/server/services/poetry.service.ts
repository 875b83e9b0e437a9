/*
 * Serves a library of classical poems, built once from the seed when the module loads, together
 * with the poems that teachers write, which are kept per world. Both kinds get their final shape
 * from describe, and own poems are numbered on from the end of the library, so ids do not collide.
 * The library can be read without a token, while a teacher's own poems need an old token. Searches
 * and author lists cover the library alone.
 */
import seed from '../seed/poems.json' with { type: 'json' }
import { defineService, oldSystem } from '../service.ts'
import { withOldToken } from '../store/signedIn.ts'
import { worldPart } from '../World.ts'

/** What the editor of the poetry tool sends; the service adds the rest. */
interface PoemFields {
  title: string
  author: string
  /**
   * Id of an entry in dynasties; describe derives the dynasty's name from it.
   */
  dictId: number
  authorIntroduce: string
  introduce: string
  /**
   * Poems from the library have their lines joined by lineBreak.
   */
  content: string
  translation: string
  wiki: string
  layout: string
  /**
   * Poems from the seed that name no kind get 'shi'.
   */
  kind: string
  foreword: string
  annotation: string
}

/**
 * A poem as it is stored and answered. Both ids derive from one running number, so they lie 69000
 * apart.
 */
interface Poem extends PoemFields {
  id: number
  resourceId: number
  /** The dynasty's name. */
  dynasty: string
}

const lineBreak = '\r\n'

/** The ids run from 11101 to 11109 and on from 111010. */
const dynasties = seed.dynasties.map((cnCodeName, index) => ({ id: Number(`1110${index + 1}`), cnCodeName }))
/**
 * Ids follow the order of the seed, so inserting a poet there shifts the ids of those after it.
 */
const poets = seed.poets.map(({ name, dynasty, introduce }, index) => ({ id: 501 + index, authorName: name, dynasty, introduce }))
/**
 * A grade's id joins its phase and its place: the third grade of the second phase gets 2 * 100 + 2
 * + 1 = 203.
 */
const phases = Object.entries(seed.phases).map(([cnCodeName, grades], index) => ({
  id: index + 1,
  cnCodeName,
  itemList: grades.map((name, at) => ({ id: (index + 1) * 100 + at + 1, cnCodeName: name })),
}))

/**
 * Has to come after dynasties and poets, which it reads while the module loads. Each poem's author
 * must be among the poets, and that poet's dynasty among the dynasties, or loading throws.
 */
const library = seed.poems.map((poem, index) => {
  const { dynasty, introduce } = poets.find(({ authorName }) => authorName === poem.author)!
  return {
    grade: poem.grade,
    record: describe({
      title: poem.title,
      author: poem.author,
      dictId: dynasties.find(({ cnCodeName }) => cnCodeName === dynasty)!.id,
      authorIntroduce: introduce,
      introduce: poem.introduce ?? '',
      content: poem.content.join(lineBreak),
      translation: poem.translation ?? '',
      wiki: '',
      layout: '',
      kind: poem.kind ?? 'shi',
      foreword: poem.foreword ?? '',
      annotation: '',
    }, index + 1),
  }
})

/** Each teacher's own poems, the newest first. */
const ownPoems = worldPart(() => new OwnPoems())

class OwnPoems {
  readonly #byTeacher = new Map<number, Poem[]>()
  /**
   * Counts additions by all teachers together and does not go down on removal, so the number of a
   * removed poem is not given out again.
   */
  #count = 0

  /**
   * Hands out the stored poems themselves, not copies, so a change to one of them lasts.
   */
  of(userId: number): Poem[] {
    return this.#byTeacher.get(userId) ?? []
  }

  add(userId: number, fields: PoemFields): Poem {
    // With a library of 50 poems, the first own poem gets number 51, and so id 1051 and resourceId
    // 70051.
    const poem = describe(fields, library.length + ++this.#count)
    this.#byTeacher.set(userId, [poem, ...this.of(userId)])
    return poem
  }

  remove(userId: number, id: number): boolean {
    const kept = this.of(userId).filter((poem) => poem.id !== id)
    // Has to be worked out before the shortened list is stored, since of reads the stored list;
    // afterwards both lengths would be equal.
    const isFound = kept.length < this.of(userId).length
    this.#byTeacher.set(userId, kept)
    return isFound
  }
}

/** The classical poems that everybody may read, and those that a teacher wrote. */
export default defineService({
  base: '/services/lessons/cloudClass/resource/relate',
  routes: {
    'GET /getDictDataConfigList': () => oldSystem.success(phases),
    'GET /getDynastyDictDataConfigList': () => oldSystem.success(dynasties),
    'GET /getResourceRelateDynastyDictList': () => oldSystem.success(dynastiesWithPoets()),

    'GET /getResourceRelates': (exchange) => {
      const type = exchange.query.get('ancientType')
      if (type === '1') return oldSystem.success(groupByDynasty())
      // A missing phaseId becomes 0, and phases count from 1, so the answer is an empty list.
      if (type === '2') return oldSystem.success(groupByGrade(Number(exchange.query.get('phaseId'))))
      // Every other type, or none, means the teacher's own poems. The token is demanded only here,
      // by wrapping a handler and calling it at once.
      return withOldToken(({ world }, teacher) => oldSystem.success(ownPoems(world).of(teacher.userId)))(exchange)
    },

    'GET /getAuthorResourceList': ({ query }) => oldSystem.success(poemsWhere(({ author }) => author === query.get('authorName'))),

    'GET /getRelateListBySearch': ({ query }) => {
      const { foundPoets, foundPoems } = search(query)
      const dynastyList = foundPoets.map(({ authorName, dynasty }) => ({ resourceName: authorName, dynasty }))
      return oldSystem.success({ dynastyList, resourceList: foundPoems })
    },

    'GET /getResourceRelatesBySearch': ({ query }) => {
      const { foundPoets, foundPoems } = search(query)
      return oldSystem.success({ dtoList: foundPoems, poemDtoList: foundPoets.map(poetRecord) })
    },

    'POST /saveResource': withOldToken(({ world, body }, teacher) => {
      const fields = body as PoemFields
      if (!fields.title || !fields.content) return oldSystem.refusal('诗词内容不完整')
      return oldSystem.success(ownPoems(world).add(teacher.userId, fields))
    }),

    'POST /updateResource': withOldToken(({ world, body }, teacher) => {
      const poem = ownPoems(world).of(teacher.userId).find(({ resourceId }) => resourceId === Number(body?.id))
      if (!poem) return oldSystem.refusal('古诗词不存在')
      // Changes the stored poem in place, so nothing has to be written back. The other fields stay
      // as they were.
      poem.title = String(body.resourceName)
      return oldSystem.success(poem)
    }),

    'DELETE /delResource': withOldToken(({ world, body }, teacher) => {
      const id = Number(body?.id)
      return ownPoems(world).remove(teacher.userId, id) ? oldSystem.success(id) : oldSystem.refusal('古诗词不存在')
    }),
  },
})

/**
 * The derived values come after the spread, so they override an id, resourceId or dynasty that a
 * request body brings along. An unknown dictId gives an empty dynasty.
 */
function describe(fields: PoemFields, number: number): Poem {
  const dynasty = dynasties.find(({ id }) => id === Number(fields.dictId))?.cnCodeName ?? ''
  return { ...fields, id: 1000 + number, resourceId: 70_000 + number, dynasty }
}

function poemsWhere(matches: (poem: Poem) => boolean): Poem[] {
  return library.map(({ record }) => record).filter(matches)
}

function poetRecord({ id, authorName, dynasty }: (typeof poets)[number]) {
  return { id, authorName, dynasty }
}

/**
 * Leaves out dynasties without a poet and keeps the order of dynasties.
 */
function dynastiesWithPoets() {
  return dynasties.filter(({ cnCodeName }) => poets.some(({ dynasty }) => dynasty === cnCodeName))
}

function groupByDynasty() {
  return dynastiesWithPoets().map(({ id, cnCodeName }) => ({
    id,
    title: cnCodeName,
    relateDtoList: poets.filter(({ dynasty }) => dynasty === cnCodeName).map(poetRecord),
  }))
}

/**
 * Poems belong to a grade by its name, not its id. An unknown phase gives no groups.
 */
function groupByGrade(phaseId: number) {
  const grades = phases.find(({ id }) => id === phaseId)?.itemList ?? []
  return grades.map(({ id, cnCodeName }) => ({
    id,
    title: cnCodeName,
    relateDtoList: library.filter(({ grade }) => grade === cnCodeName).map(({ record }) => record),
  }))
}

/**
 * Poets match by name, poems by title or author, each on a part of the text and with case
 * respected. A blank search matches everything, because every string includes the empty one.
 */
function search(query: URLSearchParams) {
  const text = (query.get('search') ?? '').trim()
  return {
    foundPoets: poets.filter(({ authorName }) => authorName.includes(text)),
    foundPoems: poemsWhere(({ title, author }) => title.includes(text) || author.includes(text)),
  }
}
