import type { Language } from 'element-plus/es/locale'

export interface Messages {
  [key: string]: string | Messages
}

export interface LanguageModule {
  /** The texts by namespace, and the kit's own ones as `elementLocale`. */
  readonly message: Messages & { elementLocale: Messages & Language }
}

/**
 * A language from the texts of its JSON files, one a namespace. They stay unread until the language is used:
 * the script holds all languages, and a teacher needs one or two.
 */
export function languageModule(code: string, files: Record<string, string>, elementLocale: Language): LanguageModule {
  let message: LanguageModule['message'] | undefined
  return {
    get message() {
      return message ??= { ...readNamespaces(code, files), elementLocale: elementLocale as Messages & Language }
    },
  }
}

function readNamespaces(code: string, files: Record<string, string>): Messages {
  const namespaces: Messages = {}
  try {
    for (const [path, json] of Object.entries(files)) {
      const name = /([^/]+)\.json$/.exec(path)![1]!
      namespaces[name] = JSON.parse(json) as Messages
    }
  } catch (error) {
    console.warn(`加载 ${code} 语言模块失败:`, String(error))
  }
  return namespaces
}
