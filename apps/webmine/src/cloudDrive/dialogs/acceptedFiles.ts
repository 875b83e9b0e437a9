/**
 * Pairs extensions with MIME types, since a file input accepts a file that matches either. The
 * PowerPoint list stands apart because `courseware` takes it whole, after three extensions of its
 * own.
 */
const word = '.doc,.docx,application/msword,application/vnd.openxmlformats-officedocument.wordprocessingml.document'
const powerPoint = '.ppt,.pptx,application/vnd.ms-powerpoint,application/vnd.openxmlformats-officedocument.presentationml.presentation'

/** What a file chooser offers for each kind of file. */
export const acceptedFiles = {
  courseware: `.qlmf,.qrnt,.enbx,${powerPoint}`,
  ppt: powerPoint,
  word,
  pdf: '.pdf,application/pdf',
  excel: '.xls,.xlsx,application/vnd.ms-excel,application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  image: '.jpg,.jpeg,.png,.gif,.bmp,.webp,image/*',
  video: '.mp4,.mov,.avi,.wmv,.flv,.mkv,video/*',
  audio: '.mp3,.wav,.ogg,.aac,.flac,audio/*',
}
