/*
 * Turns the host's text into drive records and converts drive credentials to and from their stored
 * form. Both credential functions use the account history's key, so changing that setting affects
 * drives too.
 */
import { type UsbCredential, readDriveCredential, writeDriveCredential } from '@teaching/ciphers/driveCredential'
import { settings } from '../../shell/settings'
import type { UsbDriveRecord } from '../../shell/stores/user'

/** Undefined for an answer that holds no list of drives. */
export function readDrives(answer: unknown): UsbDriveRecord[] | undefined {
  try {
    // An undefined answer becomes "undefined" and fails to parse, while null parses but is no
    // array; both end as undefined. Empty entries of a real list are dropped.
    const list: unknown = JSON.parse(String(answer))
    return Array.isArray(list) ? list.filter(Boolean) as UsbDriveRecord[] : undefined
  } catch {
    return undefined
  }
}

export const writeCredential = (credential: UsbCredential) => writeDriveCredential(credential, settings.accountHistoryKey)

export const readCredential = (key: string) => readDriveCredential(key, settings.accountHistoryKey)
