import { once } from '@teaching/painted/once'

const start = once(async () => {
  // Otherwise the container asks a text that runs as code for them, which a content security policy forbids.
  Object.assign(window, { rawWindow: window, rawDocument: document })
  const { default: microApp } = await import('@micro-zoe/micro-app')
  microApp.start({ iframeSrc: new URL('empty.html', document.baseURI).href })
})

/**
 * Starts the container of embedded apps. It loads behind the first screen; a page that frames an app awaits it.
 * The frames begin with an empty page: with this one they would run the whole teacher space again.
 */
export function startMicroApps(): Promise<void> {
  Object.assign(window, { tellFrame })
  return start()
}

/**
 * Framed pages trust only the window around them, and a message comes from the window whose code sends it. An embedded
 * app's own code would speak for the frame that it runs in.
 */
function tellFrame(framed: Window, message: unknown): void {
  framed.postMessage(message, '*')
}

/** By name, for which teacher and language each app has begun. */
const owners = new Map<string, unknown>()

/**
 * An app that has stayed alive behind other pages still holds what its teacher did there, in the language of that time: for
 * the next teacher or language it begins anew.
 */
export async function beginAppFor(teacherId: unknown, locale: string, name: string): Promise<void> {
  const owner = `${String(teacherId)} ${locale}`
  const isOthers = owners.has(name) && owners.get(name) !== owner
  owners.set(name, owner)
  if (!isOthers) return
  const { default: microApp } = await import('@micro-zoe/micro-app')
  await microApp.unmountApp(name, { clearAliveState: true, clearData: true })
}
