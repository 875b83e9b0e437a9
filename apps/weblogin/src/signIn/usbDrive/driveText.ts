import { decryptCfb, encryptCfb } from '@teaching/ciphers'
import type { UsbCredential } from '../../api/usbDrive'
import { settings } from '../../shell/settings'
import type { UsbDriveRecord } from '../../shell/stores/user'

/** Undefined for an answer that holds no list of drives. */
export function readDrives(answer: unknown): UsbDriveRecord[] | undefined {
  try {
    const list: unknown = JSON.parse(String(answer))
    return Array.isArray(list) ? list as UsbDriveRecord[] : undefined
  } catch {
    return undefined
  }
}

export function writeCredential({ content, signature, usbSerial }: UsbCredential): string {
  return encryptCfb(JSON.stringify({ content, signature, usbSerial }), settings.accountHistoryKey)
}

export function readCredential(key: string): Partial<UsbCredential> {
  return JSON.parse(decryptCfb(key, settings.accountHistoryKey)) as Partial<UsbCredential>
}
