import { webviewBridge } from '../shell/bridge'

/** The host's description of the client that shows the page. */
export interface SystemData {
  clientType?: string
  loginType?: string
  systemType?: string
  versionNumber?: string
}

export const defaultSystemData: SystemData = { clientType: 'OLVIO', loginType: '1', systemType: '6', versionNumber: 'v2.1' }

/** Undefined when the host gives nothing readable in time, as in a plain browser. */
export async function readSystemData(): Promise<SystemData | undefined> {
  try {
    return JSON.parse(await webviewBridge.getSystemData() ?? '') as SystemData
  } catch {
    return undefined
  }
}
