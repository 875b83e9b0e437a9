import { onScopeDispose, type Ref } from 'vue'

/**
 * All that leaves the page goes through here. Inside the teacher space the app's code runs in a window of its own that
 * nobody sees: hosts, framed pages and the clipboard know only the one around it.
 */
export const outerWindow = (window.rawWindow ?? window) as typeof globalThis & Window

export const isEmbedded = Boolean(window.__MICRO_APP_ENVIRONMENT__)

/** Functions of the page that hosts and the teacher space call by their names. */
export function publish(functions: Record<string, unknown>): void {
  Object.assign(outerWindow, functions)
}

/** Hears the page in a frame for as long as the component lives. What is handed back tells that page something. */
export function useFrame(frame: Readonly<Ref<HTMLIFrameElement | null>>, hear?: (message: unknown) => void): (message: unknown) => void {
  if (hear) {
    const listen = ({ source, data }: MessageEvent<unknown>) => { if (source && source === frame.value?.contentWindow) hear(data) }
    outerWindow.addEventListener('message', listen)
    onScopeDispose(() => outerWindow.removeEventListener('message', listen))
  }
  return (message) => {
    const framed = frame.value?.contentWindow
    // Framed pages trust only the window around them. A message comes from the window whose code sends it.
    if (framed) (outerWindow.tellFrame ?? tellFrame)(framed, message)
  }
}

function tellFrame(framed: Window, message: unknown): void {
  framed.postMessage(message, '*')
}

/** Rejects where the browser refuses. Only a window with the focus may copy, which the app's own never has. */
export function copyText(text: string): Promise<void> {
  return outerWindow.navigator.clipboard.writeText(text)
}

export function copyPicture(png: Blob): Promise<void> {
  return outerWindow.navigator.clipboard.write([new outerWindow.ClipboardItem({ [png.type]: png })])
}
