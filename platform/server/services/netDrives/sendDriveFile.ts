import { Answer } from '../../exchange.ts'
import type { NetDrive } from '../../store/netDrives.ts'

/** A file as its provider gives it to whoever holds the drive's token. */
export function sendDriveFile(drive: NetDrive | undefined, id = ''): Answer {
  const item = drive?.get(id)
  if (!item || item.isFolder) return new Answer(404, { error: { code: 404, message: 'File not found' } })
  return new Answer(200, Buffer.concat(item.content.chunks), {
    'content-type': item.type || 'application/octet-stream',
    'content-disposition': `attachment; filename*=UTF-8''${encodeURIComponent(item.name)}`,
  })
}
