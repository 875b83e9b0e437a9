import { buildMessageTree, type Messages } from '../shell/locale/buildMessageTree'

export interface LanguagePack {
  /** The texts by namespace, and the kit's own ones as `elementLocale`. */
  readonly message: Messages
  dateLocale: null
  dateLocaleName: string
}

/**
 * A pack from the texts of its JSON files. They stay texts until the language is used: the script holds
 * all languages, and a teacher needs one or two.
 */
export function languagePack(
  locale: string,
  files: Record<string, string>,
  elementLocale: object,
  dateLocaleName = locale.toLowerCase(),
): LanguagePack {
  let message: Messages | undefined
  return {
    get message() {
      return message ??= readMessages(locale, files, elementLocale)
    },
    dateLocale: null,
    dateLocaleName,
  }
}

function readMessages(locale: string, files: Record<string, string>, elementLocale: object): Messages {
  const modules = Object.entries(files).map(([path, json]) => [path, JSON.parse(json) as Messages])
  return { ...buildMessageTree(Object.fromEntries(modules), locale), elementLocale: elementLocale as Messages }
}
