/*
 * Turns a drive item into a listing row with an icon chosen by file extension. For OneDrive the
 * path gets the prefix "/drive/root:", which the listing by path takes off again when a page sends
 * it back.
 */
import { extname } from 'node:path'
import type { Exchange } from '../../exchange.ts'
import { type NetDrive, type NetDriveItem, netDriveKinds } from '../../store/netDrives.ts'
import { timeText } from '../../timeText.ts'

const pictures: Record<string, string> = {
  '.pptx': 'slides', '.docx': 'text', '.txt': 'text', '.pdf': 'pdf', '.xlsx': 'table',
  '.jpg': 'picture', '.png': 'picture', '.mp4': 'video', '.mp3': 'sound',
}

/** A file or folder as the listings of all three kinds put it. */
export function driveRow(exchange: Exchange, drive: NetDrive, item: NetDriveItem) {
  const { id, name, isFolder, content, modifiedAt } = item
  // Being a folder comes before the name, so a folder called "a.pdf" keeps the folder icon. Case
  // doesn't matter, and an unlisted extension gets the plain file icon.
  const picture = isFolder ? 'folder' : pictures[extname(name).toLowerCase()] ?? 'file'
  return {
    fsId: id,
    serverFilename: name,
    isdir: Number(isFolder),
    path: drive.kind === netDriveKinds.oneDrive ? `/drive/root:${drive.pathOf(item)}` : drive.pathOf(item),
    size: content.size,
    localMtime: timeText(modifiedAt),
    iconPath: `${exchange.origin}/services/pictures/net-drives/${picture}.svg`,
  }
}
