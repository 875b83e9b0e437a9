import { encodeBase64 } from '@teaching/ciphers'
import { signSha256 } from '@teaching/ciphers/signature'
import { settings } from '../../shell/settings'

/** The chat service lets in who signs the address; a signature holds for a few minutes. */
export function buildSignedChatUrl(apiSecret: string, apiKey: string, date = new Date().toUTCString()): string {
  const service = new URL(settings.chat.service, location.href)
  // On a service of the page's own origin the socket follows the page's protocol.
  service.protocol = service.protocol.replace('http', 'ws')
  const { host, pathname } = service
  const signature = signSha256(`host: ${host}\ndate: ${date}\nGET ${pathname} HTTP/1.1`, apiSecret)
  const authorization = encodeBase64(`api_key="${apiKey}", algorithm="hmac-sha256", headers="host date request-line", signature="${signature}"`)
  const query = Object.entries({ authorization, date, host }).map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
  return `${service.href}?${query}`
}
