import axios from 'axios'

const silenceMs = 30_000

/**
 * The storage is another service: nothing of the session goes there. A large file takes its time; only a storage
 * that sends nothing any more is given up.
 */
export async function fetchStoredFile(address: string): Promise<Blob> {
  const silence = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const listen = () => {
    clearTimeout(timer)
    timer = setTimeout(() => silence.abort(), silenceMs)
  }
  listen()
  try {
    return (await axios.get<Blob>(address, { responseType: 'blob', signal: silence.signal, onDownloadProgress: listen })).data
  } finally {
    clearTimeout(timer)
  }
}
