import type { Device, Protocol } from '../engine/index.ts'

export interface DeviceConfig {
  deviceType: Device
  protocol: Protocol
  fontSize: number
  scale: number
}

/** The width for which the phone theme is drawn. */
const designWidth = 1920

/** Reads from the page's address how the page shows and whom it talks to. */
export function readDeviceConfig(query: string, windowWidth: number): DeviceConfig {
  const device = /device=(android|pc)/.exec(query)?.[1] as Device | undefined
  const width = /width=(\d*)/.exec(query)?.[1]
  const protocol = /protocol=(webview|iframe|documentEvent)/.exec(query)?.[1] as Protocol | undefined
  console.assert(device !== undefined, '没有读取到设备类型')
  console.assert(width !== undefined, '没有读取到设备宽度')
  console.assert(protocol !== undefined, '没有读取到协议类型')

  if (device === 'pc') return { deviceType: device, protocol: protocol ?? 'documentEvent', fontSize: 30, scale: 1 }
  // In thousandths, so that nothing but the three decimals is left of the division.
  const scale = Math.round(((Number(width) || windowWidth) * 1000) / designWidth)
  return { deviceType: 'android', protocol: protocol ?? 'webview', fontSize: scale / 20, scale: scale / 1000 }
}
