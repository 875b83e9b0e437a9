import { askHost, callHost, currentEnv } from '../../shell/host/callHost'
import { WebviewEnv } from '../../shell/host/webviewStore'

/** The bound USB drives as the text of a JSON list; the Qt host may give an empty list instead. */
export async function getUsbList(): Promise<unknown> {
  const answer = await askHost('getUsbList')
  return currentEnv() === WebviewEnv.QT ? answer || [] : answer
}

/** Takes {key, userCode, path} as JSON text. */
export function bindUsb(drive: string): Promise<unknown> {
  return callHost('bindUsb', drive)
}

export function unBindUsb(path: string): Promise<unknown> {
  return callHost('unBindUsb', path)
}
