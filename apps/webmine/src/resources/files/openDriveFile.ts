import { handleFileDownload } from './handleFileDownload'

interface DriveFile {
  id: number | string
  resourceName: string
  filePath?: string | null
  updateTime?: string
}

/** Opens a file of the teacher's own drive as its lists give it. */
export function openDriveFile({ id, resourceName, filePath, updateTime }: DriveFile): Promise<boolean> {
  return handleFileDownload({ fsId: `velmo-${id}`, serverFilename: resourceName, path: filePath, localMtime: updateTime })
}
