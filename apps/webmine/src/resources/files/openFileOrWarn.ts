import { getExtensionFromPath } from './extensions'
import { openDriveFile } from './openDriveFile'
import { useToast } from '../../ui/useToast'
import type { ResourceRecord } from '../ResourceRecord'

/** Opens a file of the drive, unless it is of the one kind that nothing here can show. */
export function openFileOrWarn(record: ResourceRecord, warning: string): void {
  if (getExtensionFromPath(record.filePath ?? '') === 'qlmf') useToast().warning(warning)
  else void openDriveFile(record)
}
