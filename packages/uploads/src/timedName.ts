/** Names data that is no file. */
export interface BlobInfo {
  fileName?: string
  /** The extension without its dot. */
  fileType?: string
}

export interface FilePathInfo {
  /** The directory with the time alone. */
  dateNow: string
  /** The object's name. */
  dateNowAndSourceName: string
  saveFileName: string
  fileType: string
  fileName: string
  fileNameSuffix: string
  /** The extension with its dot. */
  fileSuffix: string
}

/** A name behind the time of the upload. The directory brings its own "/". */
export function timedNameOf(source: string | BlobInfo, dir: string, now = Date.now()): FilePathInfo {
  const { fileName = '', fileType = '' } = typeof source === 'string' ? split(source) : source
  // A name without a dot is all extension.
  const suffix = typeof source === 'string' && !source.includes('.') ? fileType : `.${fileType}`
  return {
    dateNow: `${dir}${now}${suffix}`,
    dateNowAndSourceName: `${dir}${now}_${fileName}${suffix}`,
    saveFileName: `${now}_${fileName}`,
    fileType,
    fileName,
    fileNameSuffix: typeof source === 'string' ? source : fileName + suffix,
    fileSuffix: suffix,
  }
}

function split(name: string): Required<BlobInfo> {
  const dot = name.lastIndexOf('.')
  return { fileName: name.slice(0, Math.max(0, dot)), fileType: name.slice(dot + 1) }
}
