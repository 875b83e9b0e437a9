type OldGetUserMedia = (wanted: MediaStreamConstraints, done: (stream: MediaStream) => void, failed: (error: unknown) => void) => void

/** The names under which older web views know the call. */
const oldNames = ['getUserMedia', 'webkitGetUserMedia', 'mozGetUserMedia']

/** The picture of one camera, or of any when no id is given. */
export function openStream(deviceId: string, width: number, height: number): Promise<MediaStream> {
  const wanted = { audio: false, video: { width, height, ...(deviceId && { deviceId: { exact: deviceId } }) } }
  if (navigator.mediaDevices?.getUserMedia) return navigator.mediaDevices.getUserMedia(wanted)
  const offered = navigator as unknown as Record<string, OldGetUserMedia | undefined>
  const oldName = oldNames.find((name) => offered[name])
  if (!oldName) return Promise.reject(new Error('No way to open a camera'))
  return new Promise((resolve, reject) => offered[oldName]!(wanted, resolve, reject))
}

export function closeStream(stream: MediaStream | undefined): void {
  stream?.getTracks().forEach((track) => track.stop())
}
