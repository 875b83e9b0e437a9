import { defineStore } from 'pinia'

/** The signed-in teacher as the service or the host describes them; handed on unchanged. */
export interface UserRecord {
  schoolId?: number | string | null
  schoolDtoList?: { schoolId: number | string }[]
  roleList?: string[] | null
  roles?: string[]
  [field: string]: unknown
}

/** A USB drive as the host lists it and stores it. Fields that the host adds go back unchanged. */
export interface UsbDriveRecord {
  /** The drive's serial number. */
  usbCode: string
  usbName: string
  /** What signs its teacher in; empty for a drive that is not bound. */
  key?: string
  /** Whether `key` holds an enciphered credential, or an older form that only the service reads. */
  isNewLogin?: boolean | string
  path: string
  [field: string]: unknown
}

interface UserState {
  userInfo: UserRecord | null
  userRoles: string[]
  /** The USB drives that the host reports. */
  usbList: UsbDriveRecord[]
}

export const useUserStore = defineStore('core-user', {
  state: (): UserState => ({ userInfo: null, userRoles: [], usbList: [] }),
  actions: {
    setUserInfo(userInfo: UserRecord | null) {
      this.userInfo = userInfo
      this.userRoles = userInfo?.roleList ?? userInfo?.roles ?? []
    },
    setUserRoles(roles: string[]) { this.userRoles = roles },
    setUsbList(drives: UsbDriveRecord[]) { this.usbList = drives },
  },
  persist: { pick: ['userInfo', 'userRoles'] },
})
