/*
 * Takes files into OneDrive drives, whole or in ranges, and sends them back out. Both ways of
 * uploading pass through refuse before anything is stored or opened, and both end in the same
 * short description of the new item. An upload session keeps the drive, parent folder and name
 * under an id, so the range requests that follow carry no drive token, only that id.
 */
import { Answer, type Exchange } from '../exchange.ts'
import { defineService, takesFile } from '../service.ts'
import { type NetDrive, type NetDriveItem, netDriveKinds, netDrives } from '../store/netDrives.ts'
import { rangeUploads } from '../store/netDrives/uploads.ts'
import { sendDriveFile } from './netDrives/sendDriveFile.ts'
import { withDriveToken } from './netDrives/withDriveToken.ts'

const { oneDrive } = netDriveKinds

/** A file goes to the top, or into a folder by its id. */
const places = ['/me/drive/root:/:name:', '/me/drive/items/:folder:/:name:']

/**
 * The top-level address has no folder part, so folder becomes '' there and the file is written
 * without a parent folder.
 */
const storeWhole = takesFile(withDriveToken(oneDrive, (exchange, drive) => {
  const { params: { folder = '', name = '' }, headers, body } = exchange
  // No refusal means undefined, and only then does the right side of ?? run and write the file.
  return refuse(drive, folder, body.length)
    ?? new Answer(201, describe(exchange, drive.write(folder, name, { chunks: [body], size: body.length }, headers['content-type'])))
}))

/**
 * No file size is read here, so room for a single byte is all that is asked: only a full drive is
 * refused at this point.
 */
const openSession = withDriveToken(oneDrive, ({ world, origin, params: { folder = '', name = '' } }, drive) =>
  refuse(drive, folder, 1) ?? { uploadUrl: `${origin}/services/graph/uploads/${rangeUploads(world).open({ drive, parentId: folder, name })}` })

/** Microsoft's own way into its drives: pages speak to it with a drive's token. */
export default defineService({
  base: '/services/graph',
  routes: {
    ...Object.fromEntries(places.flatMap((place) => [[`PUT ${place}/content`, storeWhole], [`POST ${place}/createUploadSession`, openSession]])),

    /** The session's address is secret enough. */
    'PUT /uploads/:id': takesFile((exchange) => {
      const { world, params, headers, body } = exchange
      // The result has three forms: undefined for an unknown upload, a number while bytes are
      // still expected, and the stored item at the end. A result of 500, for example, is answered
      // as the range "500-".
      const taken = rangeUploads(world).take(params.id!, headers['content-range'], body)
      if (taken === undefined) return new Answer(404, { error: { code: 'itemNotFound', message: 'No such upload' } })
      if (typeof taken === 'number') return new Answer(202, { nextExpectedRanges: [`${taken}-`] })
      return new Answer(201, describe(exchange, taken))
    }),

    'DELETE /uploads/:id': ({ world, params }) => new Answer(rangeUploads(world).close(params.id!) ? 204 : 404, ''),

    'GET /items/:id/content': withDriveToken(oneDrive, ({ params }, drive) => sendDriveFile(drive, params.id)),

    /** The address that people open; they are signed in there on their own. */
    'GET /view/:id': ({ world, params }) => sendDriveFile(netDrives(world).accounts.find((drive) => drive.get(params.id!)), params.id),
  },
})

/**
 * The webUrl leads to the view route below, which finds the drive by the item's id alone.
 */
function describe({ origin }: Exchange, { id, name, content: { size } }: NetDriveItem) {
  return { id, name, size, webUrl: `${origin}/services/graph/view/${id}` }
}

function refuse(drive: NetDrive, folder: string, size: number): Answer | undefined {
  // An id that belongs to a file is refused just like an unknown one. An empty folder means the
  // top and skips the check.
  if (folder && !drive.get(folder)?.isFolder) return new Answer(404, { error: { code: 'itemNotFound', message: 'The folder does not exist' } })
  if (!drive.hasRoomFor(size)) return new Answer(507, { error: { code: 'quotaLimitReached', message: 'Insufficient space' } })
  return undefined
}
