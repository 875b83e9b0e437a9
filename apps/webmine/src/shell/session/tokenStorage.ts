export const TOKEN_KEY = 'ZMB_TOKEN'
export const REFRESH_TOKEN_KEY = 'ZMB_REFRESH_TOKEN'
export const OLD_SYSTEM_TOKEN_KEY = 'ZMB_OLD_SYSTEM_TOKEN'

/**
 * Where the session's texts lie for the HTTP client. It is the tab's own storage: every page in a host
 * empties the local one, which all windows share, and would sign the other windows out.
 */
export const tokenStorage = {
  get: (key: string): string => sessionStorage.getItem(key) ?? '',
  set: (key: string, value: string): void => sessionStorage.setItem(key, value),
  clear: (): void => sessionStorage.clear(),
}
