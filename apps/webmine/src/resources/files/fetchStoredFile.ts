import axios from 'axios'

/** The storage is another service: nothing of the session goes there. */
export async function fetchStoredFile(address: string): Promise<Blob> {
  return (await axios.get<Blob>(address, { responseType: 'blob' })).data
}
