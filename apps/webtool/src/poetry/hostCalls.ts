import { logFailure } from '@teaching/failure-log'
import { firstText, whenHostReady } from '../shell/host'
import { hostGlobal, WebviewGlobal } from '../shell/host/rawHost'
import type { Poem } from './services'

/** Hands a poem to the whiteboard. The flag tells a poem that the teacher has just written. */
export function insertPoem(poem: Poem, isNew: boolean): void {
  if (!window._webview) {
    console.warn('[AncientPoetry] webview 插入方法不可用')
    return
  }
  try {
    window._webview.insertGuShiCi(JSON.stringify(poem), isNew)
  } catch (error) {
    logFailure('[AncientPoetry] 插入古诗词失败', error)
  }
}

/** The host draws an insert button beside the page; it has no use while a poem is being written. */
export function showInsertButton(isShown: boolean): void {
  try {
    window._webview?.isShowInsertButton(isShown ? 'true' : 'false')
  } catch (error) {
    logFailure('[AncientPoetry] isShowInsertButton', error)
  }
}

/** The token of the teacher who is signed in to the host; empty without one, and without a host. */
export async function askHostToken(): Promise<string> {
  await whenHostReady()
  try {
    return firstText(await window._webview?.getToken(1))
  } catch (error) {
    logFailure('[AncientPoetry] getToken', error)
    return ''
  }
}

/** Brings up the host's sign-in. The Qt host has none to offer. */
export function openHostSignIn(): void {
  const host = hostGlobal(WebviewGlobal.Window) ?? hostGlobal(WebviewGlobal.Android)
  host?.goLogin?.()
}
