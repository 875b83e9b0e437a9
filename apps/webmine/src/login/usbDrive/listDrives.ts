import { useUserInfoStore } from '../../shell/session/userInfoStore'
import { getUsbList } from './hostDrives'

/** Asks the host which drives are plugged in. Only the first three count. */
export async function listDrives(): Promise<void> {
  const session = useUserInfoStore()
  const answer = await getUsbList()
  session.setUsbInfo([])
  const drives: unknown = answer ? JSON.parse(String(answer)) : []
  if (Array.isArray(drives)) session.setUsbInfo(drives.slice(0, 3))
}
