/** Where an upload stands; plain data that may be kept as JSON. */
export interface Checkpoint {
  name: string
  uploadId: string
  fileSize: number
  /** With the size it tells the file from a changed one, whose parts must not be mixed with these. */
  lastModified: number
  partSize: number
  doneParts: { number: number; etag: string }[]
}

export function lastModifiedOf(file: Blob): number {
  return file instanceof File ? file.lastModified : 0
}

export function belongsTo(checkpoint: Checkpoint, name: string, file: Blob): boolean {
  return Boolean(checkpoint.uploadId)
    && checkpoint.name === name
    && checkpoint.fileSize === file.size
    && checkpoint.lastModified === lastModifiedOf(file)
}

export function doneBytes({ doneParts, partSize, fileSize }: Checkpoint): number {
  return doneParts.reduce((sum, { number }) => sum + Math.min(partSize, fileSize - (number - 1) * partSize), 0)
}
