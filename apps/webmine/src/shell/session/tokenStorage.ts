export const TOKEN_KEY = 'ZMB_TOKEN'
export const REFRESH_TOKEN_KEY = 'ZMB_REFRESH_TOKEN'
export const OLD_SYSTEM_TOKEN_KEY = 'ZMB_OLD_SYSTEM_TOKEN'
/** The teacher's record as JSON text. */
export const USER_INFO_KEY = 'ZMB_USER_INFO'

/**
 * Where a browser's tab keeps its session over a reload. Pages take theirs from the store: where several stand in one
 * tab, each new one begins by emptying this storage, too.
 */
export const tokenStorage = {
  get: (key: string): string => sessionStorage.getItem(key) ?? '',
  set: (key: string, value: string): void => sessionStorage.setItem(key, value),
  clear: (): void => sessionStorage.clear(),
}
