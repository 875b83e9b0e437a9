import { post } from '../shell/http'

/** A box around a face, in pixels of the picture that was sent. */
export interface Face {
  x: number
  y: number
  width: number
  height: number
}

export interface HeadCount {
  success: boolean
  detectionMsg?: string
  faceInfo?: { faceInfos?: Face[] } | null
}

/** Counts the faces of a picture, given as the data address of a PNG. */
export function headCount(picture: string) {
  return post<HeadCount>('/cloudClass/clazzManage/headCount', { imageBas64: picture })
}
