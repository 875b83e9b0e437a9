import { defineStore } from 'pinia'

/** The signed-in teacher as the service or the host describes them; handed on unchanged. */
export interface UserRecord {
  schoolId?: number | string | null
  schoolDtoList?: { schoolId: number | string }[]
  roleList?: string[] | null
  roles?: string[]
  [field: string]: unknown
}

interface UserState {
  userInfo: UserRecord | null
  userRoles: string[]
  /** The USB drives that the host reports. */
  usbList: Record<string, unknown>[]
}

export const useUserStore = defineStore('core-user', {
  state: (): UserState => ({ userInfo: null, userRoles: [], usbList: [] }),
  actions: {
    setUserInfo(userInfo: UserRecord | null) {
      this.userInfo = userInfo
      this.userRoles = userInfo?.roleList ?? userInfo?.roles ?? []
    },
    setUserRoles(roles: string[]) { this.userRoles = roles },
    setUsbList(drives: Record<string, unknown>[]) { this.usbList = drives },
  },
  persist: { pick: ['userInfo', 'userRoles'] },
})
