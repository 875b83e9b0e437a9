export interface UsbDrive {
  /** The serial by which services know the drive. */
  usbCode: string
  usbName: string
  path: string
}

/** What a page has stored on a drive. */
export interface DriveContent {
  key: string
  /** Whether the key is of the new form; pages write `true` or "true". */
  isNewLogin?: boolean | string
}

/** What lies beside a board, to be plugged in. */
export const usbDrives: UsbDrive[] = [
  { usbCode: 'USB-4F21', usbName: '教案U盘', path: 'E:/' },
  { usbCode: 'USB-7C03', usbName: '期末试卷', path: 'F:/' },
  { usbCode: 'USB-B8E5', usbName: 'Photos and videos of the school festival', path: 'G:/' },
  { usbCode: 'USB-D916', usbName: 'LESSONS', path: 'H:/' },
  { usbCode: 'USB-E4A7', usbName: '备用', path: 'I:/' },
]

/** The first drive has been bound to the demo teacher in the older form. */
export const olderBinding = { usbCode: 'USB-4F21', key: '5b1f0c67a94e4d0f9a3ce2d8' }
