/**
 * Maps each listed locale code to a function that imports the JSON files of that locale's folder
 * when called and joins them into one object. Nothing is fetched before that call, and a code
 * without files gives an empty object.
 */
export interface Messages {
  [key: string]: string | Messages
}

const codes = [
  'ar-SA', 'bn-BD', 'cs-CZ', 'da-DK', 'de-DE', 'el-GR', 'en-US', 'es-ES', 'fa-IR', 'fr-FR', 'he-IL', 'hi-IN',
  'hr-HR', 'hu-HU', 'id-ID', 'it-IT', 'ja-JP', 'kk-KZ', 'ko-KR', 'ms-MY', 'nl-NL', 'pl-PL', 'pt-PT', 'ro-RO',
  'ru-RU', 'sk-SK', 'sq-AL', 'th-TH', 'tr-TR', 'uk-UA', 'vi-VN', 'zh-CN', 'zh-HK', 'zh-TW',
]

const modules = import.meta.glob<Messages>('../../lang/*/*.json', { import: 'default' })

/** Loads the texts of a locale, each locale apart from the page. */
export const localePackMap = new Map(codes.map((code) => [code, () => loadNamespaces(code)]))

async function loadNamespaces(code: string): Promise<Messages> {
  const paths = Object.keys(modules).filter((path) => path.includes(`/${code}/`))
  // The file name without its extension becomes the top-level key: "../../lang/de-DE/auth.json"
  // puts its texts under "auth".
  const entries = await Promise.all(paths.map(async (path) =>
    [path.slice(path.lastIndexOf('/') + 1, path.lastIndexOf('.')), await modules[path]!()] as const))
  return Object.fromEntries(entries)
}
