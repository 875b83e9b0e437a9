/*
 * Plays the provider's side of a network drive: uploads, shares and downloads. An upload takes
 * three calls that share an agreement kept in the world under its uploadid: announcing stores the
 * path and digests, each piece is added to it, and creating checks everything and writes the file.
 * Shares are kept in the world too, under a random key. Most routes get their drive from the
 * access token, while a share link opens with its password until it ends.
 */
import { createHash, randomBytes } from 'node:crypto'
import type { Exchange, UploadedFile } from '../exchange.ts'
import { defineService } from '../service.ts'
import { type NetDrive, netDriveKinds } from '../store/netDrives.ts'
import { agreements, type Share, shares } from '../store/netDrives/uploads.ts'
import { sendDriveFile } from './netDrives/sendDriveFile.ts'
import { withDriveToken } from './netDrives/withDriveToken.ts'

const { baidu } = netDriveKinds

/** Why the service refuses, in its own numbers. */
const refusals = { full: -10, badName: -7, missingPieces: 31190, badParameters: 31355 }

const refuse = (reason: keyof typeof refusals) => ({ errno: refusals[reason], errmsg: reason })

/** Baidu Netdisk and the platform's way to it. A file is announced, sent in pieces and then made. */
export default defineService({
  base: '/services/netdisk',
  routes: {
    'POST /other-api/pan-baidu-xpan/file': withDriveToken(baidu, (exchange, drive) =>
      (exchange.query.get('method') === 'create' ? createFile(exchange, drive) : announceFile(exchange))),

    'POST /other-api/pan-baidu-pcs/superfile2': withDriveToken(baidu, ({ world, query, body }) => {
      const upload = agreements(world).get(query.get('uploadid') ?? '')
      const { bytes } = body.file as UploadedFile
      // An unknown uploadid is refused here as well: its path is undefined, while a query without
      // a path gives null.
      if (upload?.path !== query.get('path')) return { error_code: refusals.badParameters, error_msg: 'no such upload' }
      const md5 = createHash('md5').update(bytes).digest('hex')
      // Pieces are filed by number, so they may come in any order, and one sent again replaces the
      // earlier one.
      upload.pieces.set(Number(query.get('partseq')), { digest: md5, bytes })
      return { md5 }
    }),

    'POST /rest/2.0/xpan/share': withDriveToken(baidu, ({ world, origin, body }, drive) => {
      const [id] = JSON.parse(body.fsids) as [number]
      if (!drive.get(String(id))) return refuse('badName')
      const key = randomBytes(8).toString('hex')
      // The period counts days: 7 makes the share end 604,800,000 ms from now.
      shares(world).set(key, { drive, id: String(id), password: body.pwd, endsAt: Date.now() + Number(body.period) * 86_400_000 })
      return { errno: 0, link: `${origin}/services/netdisk/share/${key}`, pwd: body.pwd }
    }),

    'GET /share/:key': ({ world, params, query }) => {
      const share = shares(world).get(params.key!)
      // An unknown key, a wrong password and a share that has ended all pass on no drive, so they
      // get the same 404.
      return sendDriveFile(share && isOpen(share, query.get('pwd')) ? share.drive : undefined, share?.id)
    },

    'GET /file': withDriveToken(baidu, ({ query }, drive) => sendDriveFile(drive, query.get('fid') ?? '')),
  },
})

function isOpen({ password, endsAt }: Share, given: string | null): boolean {
  return password === given && Date.now() < endsAt
}

function announceFile({ world, body }: Exchange) {
  const digests = JSON.parse(body.block_list) as string[]
  if (!String(body.path).startsWith('/')) return refuse('badName')
  const uploadid = `N1-${randomBytes(12).toString('hex')}`
  agreements(world).set(uploadid, { path: body.path, digests, pieces: new Map() })
  // Lists the numbers of the pieces to send: three digests give 0, 1 and 2.
  return { errno: 0, uploadid, return_type: 1, block_list: digests.map((_, index) => index) }
}

/** Every piece has to be the one that was announced. */
function createFile({ world, body }: Exchange, drive: NetDrive) {
  const upload = agreements(world).get(body.uploadid)
  const digests = JSON.parse(body.block_list) as string[]
  // Path and digests must repeat the announcement in the same order. The digests also catch an
  // unknown uploadid when the body has no path, since undefined equals no joined string.
  if (upload?.path !== body.path || upload?.digests.join() !== digests.join()) return refuse('badParameters')
  // Goes by the announced order, not by arrival, so the chunks join up correctly. A piece that is
  // absent or has another digest becomes undefined.
  const pieces = digests.map((digest, index) => {
    const piece = upload.pieces.get(index)
    return piece?.digest === digest ? piece.bytes : undefined
  })
  if (pieces.includes(undefined)) return refuse('missingPieces')
  const chunks = pieces as Uint8Array[]
  const size = chunks.reduce((sum, { length }) => sum + length, 0)
  if (size !== Number(body.size)) return refuse('badParameters')
  // The last check before makePath and write, so a refused upload reaches neither.
  if (!drive.hasRoomFor(size)) return refuse('full')
  // An announced path starts with a slash, so one is found here: "/a/b.pdf" splits into "/a" and
  // "b.pdf", and "/b.pdf" into an empty folder path and "b.pdf".
  const slash = upload.path.lastIndexOf('/')
  const item = drive.write(drive.makePath(upload.path.slice(0, slash)), upload.path.slice(slash + 1), { chunks, size })
  // Dropped only after success: when a piece was missing, the client can send it and create again
  // under the same uploadid.
  agreements(world).delete(body.uploadid)
  return { errno: 0, fs_id: Number(item.id), path: drive.pathOf(item), size }
}
