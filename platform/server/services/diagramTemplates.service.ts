/*
 * Serves circuits and chemical formulas from two libraries that differ only in their data.
 * routesOf builds the list and save handlers for each library, while deletion and cover vouchers
 * are common to both. Each library has its own map per world, keyed by the teacher's id as a
 * string, but new ids come from one counter, and deletion relies on that.
 */
import { randomBytes, randomUUID } from 'node:crypto'
import { encryptCbc } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import formulas from '../seed/chemistry.json' with { type: 'json' }
import circuits from '../seed/circuits.json' with { type: 'json' }
import { defineService, oldSystem } from '../service.ts'
import { credentials } from '../storage/credentials.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import type { Teacher } from '../store/accounts.ts'
import { withOldToken } from '../store/signedIn.ts'
import { type World, worldPart } from '../World.ts'

/**
 * What a teacher saves is kept in this shape; the fields that only the answer needs are added by
 * withServiceFields.
 */
interface Drawing {
  resourceId: number
  name: string
  resourceName: string
  coverPath: string
  nodes: object[]
  edges: object[]
}

interface Library {
  /** What the service calls a drawing that a teacher saves. */
  name: string
  /** The folder of the covers. */
  folder: string
  /**
   * Seeded drawings have no id or address of their own; both are made while listing, from the
   * position and the cover's file name.
   */
  shared: (Omit<Drawing, 'resourceId' | 'name' | 'coverPath'> & { cover: string })[]
  /**
   * The id of the first shared drawing; the others count on from it, so reordering the seed
   * changes their ids.
   */
  firstId: number
  /**
   * Gives the map of one world, in which each teacher's list has the newest drawing first.
   */
  own: (world: World) => Map<string, Drawing[]>
}

/**
 * Shared circuits count from 800 and formulas from 900, so the ranges stay apart up to 100
 * circuits.
 */
const libraries: Record<'Physical' | 'Chemistry', Library> = {
  Physical: { name: '电路图', folder: 'circuits', shared: circuits, firstId: 800, own: worldPart(() => new Map<string, Drawing[]>()) },
  Chemistry: { name: '化学式', folder: 'chemistry', shared: formulas, firstId: 900, own: worldPart(() => new Map<string, Drawing[]>()) },
}
/**
 * Both libraries draw from this counter. With one each, a circuit and a formula could both be
 * 5001, and deleting one would remove the other.
 */
let lastId = 5000

/**
 * The handlers close over one library, so a new kind of diagram needs an entry in the table and
 * two routes.
 */
function routesOf({ name, folder, shared, firstId, own }: Library) {
  return {
    list: withOldToken((exchange, { userId }) => oldSystem.success({
      drawingList: shared.map((drawing, index) => ({
        ...withServiceFields({ ...drawing, resourceId: firstId + index, name: drawing.resourceName }),
        coverPath: fileAddress(exchange, `/services/pictures/${folder}/${drawing.cover}.png`),
      })),
      userDrawingList: (own(exchange.world).get(String(userId)) ?? []).map(withServiceFields),
    })),

    save: withOldToken(({ world, body }, { userId }) => {
      const saved = own(world).get(String(userId)) ?? []
      // Numbered within the library: a teacher with two circuits and no formula gets 化学式1 for the
      // first formula.
      const title = `${name}${saved.length + 1}`
      // The id and both names come after the body, so values sent by the client cannot replace
      // them.
      const drawing: Drawing = { ...body, resourceId: ++lastId, name: title, resourceName: title }
      own(world).set(String(userId), [drawing, ...saved])
      return oldSystem.success(withServiceFields(drawing))
    }),
  }
}

/**
 * Built once at load and before defineService, which needs the finished handlers.
 */
const [physical, chemistry] = [routesOf(libraries.Physical), routesOf(libraries.Chemistry)]

/** Circuits and chemical formulas as templates, shared ones and the teachers' own, and the vouchers for their covers. */
export default defineService({
  base: '/services/lessons/cloudClass/resource',
  routes: {
    'GET /getPhysicalDrawingList': physical.list,
    'POST /savePhysicalDrawing': physical.save,
    'GET /getChemistryDrawingList': chemistry.list,
    'POST /saveChemistryDrawing': chemistry.save,

    'POST /del/:id': withOldToken(({ world, params }, { userId }) => {
      // The request does not say which library the id belongs to, so both are filtered. The one
      // without it keeps its drawings, and an unknown id also ends in success.
      for (const { own } of Object.values(libraries)) {
        const saved = own(world).get(String(userId)) ?? []
        own(world).set(String(userId), saved.filter(({ resourceId }) => String(resourceId) !== params.id))
      }
      return oldSystem.success(Number(params.id))
    }),

    'GET /getDrawingOssOptions': withOldToken((exchange, teacher) => oldSystem.success(voucher(exchange, teacher))),
  },
})

/** The service keeps nodes and edges as rows of one table, so each comes back with all its columns. */
function withServiceFields<Kept extends { resourceId: number; name: string; nodes: object[]; edges: object[] }>(drawing: Kept) {
  const { resourceId, name } = drawing
  // Placed after the node's own fields, so resourceId and the null name here win, while the nulls
  // placed before them only fill what the node lacks.
  const columns = { resourceId, resourceName: name, coverPath: null, name: null, hierarchy: 0, physicalType: 1, zindex: null }
  return {
    ...drawing,
    nodes: drawing.nodes.map((node) => ({ sourceNodeId: null, targetNodeId: null, startPoint: null, endPoint: null, pointsList: null, ...node, ...columns })),
    edges: drawing.edges.map((edge) => ({ x: null, y: null, ...edge, ...columns })),
  }
}

/** These vouchers have lasting credentials under names of their own, and a folder without "/" at its end. */
function voucher(exchange: Exchange, { userId }: Teacher) {
  // The folder given here has to cover dir below, where the module from the query, or "drawings",
  // names the subfolder.
  const { accessKeyId, accessKeySecret } = credentials(exchange.world).issue(`teachers/${userId}/`, 30, { isTemporary: false })
  const prefix = fileAddress(exchange, '/files/')
  const record = {
    accessid: accessKeyId,
    accessKeySecret,
    region: 'local',
    bucket: 'files',
    dir: `teachers/${userId}/${exchange.query.get('module') ?? 'drawings'}`,
    prefix,
    host: prefix.slice(0, -1),
    expire: Math.round(Date.now() / 1000) + 1800,
    policy: randomUUID(),
    signature: randomUUID(),
  }
  // Sixteen hex characters, new for each voucher and returned with it, as decryption needs the
  // same value.
  const secretIv = randomBytes(8).toString('hex')
  return { ossOptions: encryptCbc(JSON.stringify(record), appSettings('webtool').VITE_CREDENTIAL_KEY!, secretIv), secretIv }
}
