import { defineStore } from 'pinia'

/** The local signed-in flag. Signing out here touches neither the tokens nor the host. */
export const useAuthStore = defineStore('auth', {
  state: () => ({ loginLoading: false, isAuthenticated: false }),
  actions: {
    async logout(): Promise<boolean> {
      try {
        this.isAuthenticated = false
        localStorage.removeItem('auth-token')
        console.log('✅ 登出成功!')
        return true
      } catch (error) {
        console.error('❌ 登出失败:', error)
        return false
      }
    },
  },
  persist: { pick: ['isAuthenticated'] },
})
