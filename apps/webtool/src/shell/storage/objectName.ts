/** The names of one stored file, in the fields that records keep. */
export interface OssObjectName {
  /** The object's name in the storage. */
  dateNowAndSourceName: string
  saveFileName: string
  fileType: string
  fileName: string
  fileNameSuffix: string
}

/** "lesson.plan.pdf" at a time T becomes "DIRECTORY/T_lesson.plan.pdf". */
export function buildOssObjectName({ name }: File, directory: string): OssObjectName {
  const now = Date.now()
  const dot = name.lastIndexOf('.')
  const base = name.slice(0, Math.max(0, dot))
  const extension = name.slice(dot + 1)
  const saveFileName = `${now}_${base}`
  return {
    dateNowAndSourceName: `${directory}/${saveFileName}${dot < 0 ? name : `.${extension}`}`,
    saveFileName,
    fileType: extension,
    fileName: base,
    fileNameSuffix: name,
  }
}
