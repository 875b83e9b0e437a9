import { onScopeDispose } from 'vue'
import { eventBus } from '../eventBus'
import { loginFailure } from '../host/bridge'
import { useUserInfoStore } from './userInfoStore'

/** Forgets a session that is over, and hands the teacher back to the host, as long as the screen stands. */
export function useSessionEnd(): void {
  const session = useUserInfoStore()

  function endSession(): void {
    session.clearToken()
    session.clearOldSystemToken()
    session.setUserInfo(null)
    void loginFailure('1')
  }
  eventBus.on('home.showLoginDialog', endSession)
  onScopeDispose(() => eventBus.off('home.showLoginDialog', endSession))
}
