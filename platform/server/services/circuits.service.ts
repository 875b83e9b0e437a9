/*
 * Lists, saves and deletes circuit drawings and hands out encrypted upload vouchers for their
 * covers. Seeded drawings are the same for everyone, while saved ones live in a map per world
 * under the teacher's id as a string. Lists and saves both pass through withServiceFields, so a
 * drawing has the same shape whether it was just saved or is read later.
 */
import { randomBytes, randomUUID } from 'node:crypto'
import { encryptCbc } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import seed from '../seed/circuits.json' with { type: 'json' }
import { defineService, oldSystem } from '../service.ts'
import { credentials } from '../storage/credentials.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import type { Teacher } from '../store/accounts.ts'
import { withOldToken } from '../store/signedIn.ts'
import { worldPart } from '../World.ts'

/**
 * A saved drawing has the same text in name and resourceName.
 */
interface Drawing {
  resourceId: number
  name: string
  resourceName: string
  coverPath: string
  nodes: object[]
  edges: object[]
}

/** Own drawings by teacher, the newest first. */
const drawings = worldPart(() => new Map<string, Drawing[]>())
/**
 * One counter for all worlds and teachers; the first saved drawing gets 5001.
 */
let lastId = 5000

/** Circuits as templates, shared ones and the teachers' own, and the vouchers for their covers. */
export default defineService({
  base: '/services/lessons/cloudClass/resource',
  routes: {
    'GET /getPhysicalDrawingList': withOldToken((exchange, { userId }) => oldSystem.success({
      drawingList: seed.map((drawing, index) => ({
        ...withServiceFields({ ...drawing, resourceId: 800 + index, name: drawing.resourceName }),
        coverPath: fileAddress(exchange, `/services/pictures/circuits/${drawing.cover}.png`),
      })),
      userDrawingList: (drawings(exchange.world).get(String(userId)) ?? []).map(withServiceFields),
    })),

    'POST /savePhysicalDrawing': withOldToken(({ world, body }, { userId }) => {
      // The title counts what the teacher has now: with two drawings kept, the next is 电路图3.
      const own = drawings(world).get(String(userId)) ?? []
      const name = `电路图${own.length + 1}`
      // The body is spread first, so an id or name sent by the client gives way to the ones made
      // here.
      const drawing: Drawing = { ...body, resourceId: ++lastId, name, resourceName: name }
      // Putting the new drawing in front is what keeps the list newest first.
      drawings(world).set(String(userId), [drawing, ...own])
      return oldSystem.success(withServiceFields(drawing))
    }),

    'POST /del/:id': withOldToken(({ world, params }, { userId }) => {
      // Only the teacher's own list is filtered. An id that is not in it, such as that of a shared
      // drawing, changes nothing and still gets a success.
      const own = drawings(world).get(String(userId)) ?? []
      drawings(world).set(String(userId), own.filter(({ resourceId }) => String(resourceId) !== params.id))
      return oldSystem.success(Number(params.id))
    }),

    'GET /getDrawingOssOptions': withOldToken((exchange, teacher) => oldSystem.success(voucher(exchange, teacher))),
  },
})

/** The service keeps nodes and edges as rows of one table, so each comes back with all its columns. */
function withServiceFields<Kept extends { resourceId: number; name: string; nodes: object[]; edges: object[] }>(drawing: Kept) {
  const { resourceId, name } = drawing
  // Spread last below, these win over what a node or edge brings, so its own name comes back as
  // null. The null defaults there are spread first and only fill gaps: a startPoint that was saved
  // stays.
  const columns = { resourceId, resourceName: name, coverPath: null, name: null, hierarchy: 0, physicalType: 1, zindex: null }
  return {
    ...drawing,
    nodes: drawing.nodes.map((node) => ({ sourceNodeId: null, targetNodeId: null, startPoint: null, endPoint: null, pointsList: null, ...node, ...columns })),
    edges: drawing.edges.map((edge) => ({ x: null, y: null, ...edge, ...columns })),
  }
}

/** These vouchers have lasting credentials under names of their own, and a folder without "/" at its end. */
function voucher(exchange: Exchange, { userId }: Teacher) {
  // The credentials are issued for the teacher's folder, and dir below must stay inside that same
  // folder.
  const { accessKeyId, accessKeySecret } = credentials(exchange.world).issue(`teachers/${userId}/`, 30, { isTemporary: false })
  const prefix = fileAddress(exchange, '/files/')
  // The field names are what the client reads after decryption; expire is in seconds, half an hour
  // ahead.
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
  // Eight random bytes make 16 hex characters. The value is new for each voucher and travels
  // beside the encrypted text, because the client cannot decrypt without it.
  const secretIv = randomBytes(8).toString('hex')
  return { ossOptions: encryptCbc(JSON.stringify(record), appSettings('webtool').VITE_CREDENTIAL_KEY!, secretIv), secretIv }
}
