/** One attachment of a report. */
export interface UploadEntry {
  file: File
  /** The address that the report names. */
  url: string
  /** The extension with its dot. */
  fileSuffix: string
  /** The picture that stands for it in the page. */
  imageUrl: string
}
