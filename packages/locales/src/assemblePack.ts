/** Nested texts. */
export interface Messages {
  [key: string]: string | Messages
}

export interface LanguagePack {
  /** The texts by namespace, and where the app shows them those of the kit of controls as `elementLocale`. */
  message: Messages
}

/** A pack from the modules of its folder: "./zh-CN/auth.json" becomes the namespace `auth`. */
export function assemblePack(modules: Record<string, Messages>, elementLocale?: object): LanguagePack {
  const namespaces = Object.entries(modules).map(([path, texts]) => [/([^/]+)\.json$/.exec(path)![1]!, texts])
  return { message: { ...Object.fromEntries(namespaces) as Messages, ...(elementLocale && { elementLocale: elementLocale as Messages }) } }
}
