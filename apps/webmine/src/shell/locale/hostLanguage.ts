import { callHostPatiently } from '../host/callHost'
import { detectWebviewEnv, WebviewEnv } from '../host/webviewStore'

/**
 * Windows and Android decide the language; the Qt host gives no answer, so the browser's stays. In small letters a
 * code finds only the languages that hosts have names for: the Hong Kong texts stay for `update_language`.
 */
export async function askHostLanguage(): Promise<unknown> {
  const env = detectWebviewEnv()
  if (env !== WebviewEnv.Windows && env !== WebviewEnv.Android) return undefined
  const language = await callHostPatiently('getLanguage')
  if (env === WebviewEnv.Windows) console.info('<<< getLanguage 语言 >>>', language)
  return String(language ?? '').toLowerCase()
}
