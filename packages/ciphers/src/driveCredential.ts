import { decryptCfb, encryptCfb } from '.'

/** What lets a USB drive sign its teacher in. It stands on the drive under a key that both sign-ins know. */
export interface UsbCredential {
  content: string
  signature: string
  usbSerial: string
}

export function writeDriveCredential({ content, signature, usbSerial }: UsbCredential, key: string): string {
  return encryptCfb(JSON.stringify({ content, signature, usbSerial }), key)
}

/** Throws on a text that wasn't written so. */
export function readDriveCredential(text: string, key: string): Partial<UsbCredential> {
  return JSON.parse(decryptCfb(text, key)) as Partial<UsbCredential>
}
