let started: Promise<void> | undefined

/**
 * Starts the container of embedded apps. It loads behind the first screen; a page that frames an app awaits it.
 * The frames begin with an empty page: with this one they would run the whole teacher space again.
 */
export function startMicroApps(): Promise<void> {
  started ??= import('@micro-zoe/micro-app').then(({ default: microApp }) => {
    microApp.start({ iframeSrc: new URL('empty.html', document.baseURI).href })
  })
  return started
}
