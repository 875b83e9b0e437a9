import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Answer, file, type UploadedFile } from '../exchange.ts'
import { defineService, takesFile } from '../service.ts'
import { type NetDrive, netDriveKinds } from '../store/netDrives.ts'
import { rangeUploads } from '../store/netDrives/uploads.ts'
import { sendDriveFile } from './netDrives/sendDriveFile.ts'
import { withDriveToken } from './netDrives/withDriveToken.ts'

interface Metadata {
  name: string
  parents?: string[]
}

const files = '/upload/drive/v3/files'

/** Google's own way into its drives: pages speak to it with a drive's token. */
export default defineService({
  base: '/services/google',
  routes: {
    /** A whole file with its description, or the start of one in pieces. */
    [`POST ${files}`]: withDriveToken(netDriveKinds.google, async ({ world, origin, query, headers, body }, drive) => {
      const isWhole = query.get('uploadType') === 'multipart'
      const { name, parents: [parentId = ''] = [] }: Metadata = isWhole ? JSON.parse(Buffer.from(body.metadata.bytes).toString()) : body
      const size = isWhole ? body.file.bytes.length : Number(headers['x-upload-content-length'])
      const refusal = refuse(drive, parentId, size)
      if (refusal) return refusal
      if (isWhole) {
        const { bytes, type } = body.file as UploadedFile
        return { id: drive.write(parentId, name, { chunks: [bytes], size }, type).id, name }
      }
      const id = rangeUploads(world).open({ drive, parentId, name, type: String(headers['x-upload-content-type']) })
      return new Answer(200, '', { location: `${origin}/services/google${files}?uploadType=resumable&upload_id=${id}` })
    }),

    /** The session's address is secret enough. "Go on" is a 308 that tells the last byte so far. */
    [`PUT ${files}`]: takesFile(({ world, query, headers, body }) => {
      const taken = rangeUploads(world).take(query.get('upload_id') ?? '', headers['content-range'], body)
      if (taken === undefined) return new Answer(404, { error: { code: 404, message: 'No such upload' } })
      if (typeof taken !== 'number') return { id: taken.id, name: taken.name }
      return new Answer(308, '', taken ? { range: `bytes=0-${taken - 1}` } : {})
    }),

    /** Google's script with which people pick files, also those that the platform can't see yet. */
    'GET /picker/api.js': async () => file(await readFile(join(import.meta.dirname, '../../sites/google-picker.js')), 'text/javascript'),
    'GET /picker/files': withDriveToken(netDriveKinds.google, (_exchange, drive) =>
      drive.all().filter(({ isFolder }) => !isFolder).map(({ id, name, type }) => ({ id, name, mimeType: type }))),

    'GET /drive/v3/files/:id': withDriveToken(netDriveKinds.google, ({ params }, drive) => sendDriveFile(drive, params.id)),
  },
})

function refuse(drive: NetDrive, parentId: string, size: number): Answer | undefined {
  if (parentId && !drive.get(parentId)?.isFolder) return new Answer(404, { error: { code: 404, message: `File not found: ${parentId}` } })
  if (!drive.hasRoomFor(size)) return new Answer(403, { error: { code: 403, message: 'The user\'s Drive storage quota has been exceeded.' } })
  return undefined
}
