import { logFailure } from '@teaching/failure-log'
import { ANDROID_NAMESPACE, type HostNamespace, isAndroidHost, isQtHost, isWindowsHost, QT_NAMESPACE, WINDOWS_NAMESPACE } from './hosts'

/**
 * Publishes the provider's own function members for the host: `update_language` becomes
 * `webBrowserObj_update_language`. The host gets the member's own answer, or its error.
 */
export function provideMethods(provider: object | undefined): void {
  if (!provider) {
    console.warn('provideMethodsInstance is required')
    return
  }
  const prefix = hostPrefix()
  if (!prefix) return
  for (const [name, member] of Object.entries(provider)) {
    if (typeof member !== 'function') continue
    const published = `${prefix}_${name}`
    Object.assign(window, {
      [published](...args: unknown[]): unknown {
        try {
          return member.apply(provider, args)
        } catch (error) {
          logFailure(`Error in provided method ${published}`, error)
          throw error
        }
      },
    })
  }
}

function hostPrefix(): HostNamespace | undefined {
  if (isWindowsHost()) return WINDOWS_NAMESPACE
  if (isQtHost()) return QT_NAMESPACE
  return isAndroidHost() ? ANDROID_NAMESPACE : undefined
}
