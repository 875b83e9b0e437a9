import { describeFailure } from '@teaching/failure-log'
import { currentEnv } from './callHost'

/** A host's windows share their local storage: nothing of this page stays behind there. A browser keeps it. */
export function clearHostStorage(): void {
  if (!currentEnv()) {
    console.info('[cache] 浏览器环境，忽略缓存清理')
    return
  }
  try {
    localStorage.clear()
    console.info('[cache] 已清理 localStorage')
    console.info('[cache] webview 环境关闭/刷新触发 beforeunload -> 清理缓存')
  } catch (error) {
    console.error('[cache] 清理失败', describeFailure(error))
  }
}
