import { hostGlobal, WebviewGlobal } from '../shell/host/rawHost'
import { insertIntoBoard, tellHost } from '../shell/host/tellHost'
import type { Poem } from './services'

/** Hands a poem to the whiteboard, if there is one. The flag tells a poem that the teacher has just written. */
export function insertPoem(poem: Poem, isNew: boolean): void {
  if (!window._webview) return
  void insertIntoBoard('[AncientPoetry] 插入古诗词失败', JSON.stringify(poem), (host, text) => host.insertGuShiCi(text, isNew))
}

/** The host draws an insert button beside the page; it has no use while a poem is being written. */
export function showInsertButton(isShown: boolean): void {
  void tellHost('[AncientPoetry] isShowInsertButton', (host) => host.isShowInsertButton(isShown ? 'true' : 'false'))
}

/** Brings up the host's sign-in. The Qt host has none to offer. */
export function openHostSignIn(): void {
  const host = hostGlobal(WebviewGlobal.Window) ?? hostGlobal(WebviewGlobal.Android)
  host?.goLogin?.()
}
