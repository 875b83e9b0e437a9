/** The codes that hosts use, exactly as they write them. */
const hostCodes: Record<string, string[]> = {
  'ar-SA': ['ar', 'ar-sa'],
  'bn-BD': ['bn', 'bn-bd'],
  'en-US': ['en', 'en-us'],
  'es-ES': ['es', 'es-es'],
  'fr-FR': ['fr', 'fr-fr'],
  'hi-IN': ['hi', 'hi-in'],
  'id-ID': ['in', 'id', 'id-id'],
  'ja-JP': ['ja', 'ja-jp'],
  'ko-KR': ['ko', 'ko-kr'],
  'ms-MY': ['ms', 'ms-my'],
  'ru-RU': ['ru', 'ru-ru'],
  'th-TH': ['th', 'th-th'],
  'vi-VN': ['vi', 'vi-vn'],
  'zh-CN': ['zh', 'zh-CN', 'zh-hans', 'zh-cn'],
  'zh-TW': ['zh-hant', 'zh-tw'],
}

/** The locale of a host's language code; any other code comes back unchanged. */
export function mapHostLocale(code: string): string {
  return Object.entries(hostCodes).find(([, codes]) => codes.includes(code))?.[0] ?? code
}
