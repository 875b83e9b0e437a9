import { fileAddress } from '../../ui/safeAddress'

/** A stored file as it lies there: without service prefix or token. */
export async function fetchFile(path: string): Promise<Blob> {
  const response = await fetch(fileAddress(path))
  if (!response.ok) throw new Error(`The file answers with status ${response.status}`)
  return response.blob()
}

/** Whether the storage says that there is no such file; it may be out of reach as well. */
export async function isGone(path: string): Promise<boolean> {
  const response = await fetch(fileAddress(path)).catch(() => undefined)
  void response?.body?.cancel()
  return response?.status === 404
}
