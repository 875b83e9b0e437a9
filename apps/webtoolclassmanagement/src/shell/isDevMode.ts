import { settings } from './settings'

/** Whether the build is one for developers, who get the debug drawer. */
export function isDevMode(): boolean {
  return !settings.hidesDebugTools && ['development', 'localhost', 'preview'].includes(import.meta.env.MODE)
}
