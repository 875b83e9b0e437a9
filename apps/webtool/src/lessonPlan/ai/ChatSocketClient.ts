import { settings } from '../../shell/settings'
import { buildSignedChatUrl } from './buildSignedChatUrl'

/** A piece of an answer, as far as it is read. */
interface ChatFrame {
  header: { code: number; message?: string; status?: number }
  payload?: { choices?: { status?: number; text?: { content?: string }[] } }
}

const lastFrame = 2
/** So long the service may be silent before the teacher stops waiting. */
const patienceMs = 30_000

/** Asks the chat service. Each question has a socket of its own, and ends the answer to the one before. */
export class ChatSocketClient {
  #end = () => {}

  /** The whole answer; nothing when another question has taken its place. Rejects when the service refuses or falls silent. */
  start(question: string): Promise<string | undefined> {
    this.close()
    return new Promise((resolve, reject) => {
      const socket = new WebSocket(buildSignedChatUrl(settings.chat.apiSecret, settings.chat.apiKey))
      let answer = ''
      let patience: ReturnType<typeof setTimeout>
      const fail = (reason: string) => {
        reject(new Error(reason))
        this.close()
      }
      const waitOn = () => {
        clearTimeout(patience)
        patience = setTimeout(() => fail('The chat service is silent'), patienceMs)
      }
      this.#end = () => {
        clearTimeout(patience)
        socket.onclose = socket.onmessage = null
        socket.close()
        resolve(undefined)
      }
      waitOn()
      socket.onopen = () => socket.send(JSON.stringify(requestOf(question)))
      socket.onclose = () => fail('The chat service has hung up')
      socket.onmessage = ({ data }) => {
        waitOn()
        const { header, payload } = JSON.parse(String(data)) as ChatFrame
        if (header.code !== 0) return fail(`${header.code}:${header.message}`)
        if (payload?.choices?.status !== lastFrame) answer += payload?.choices?.text?.[0]?.content ?? ''
        else {
          resolve(answer)
          this.close()
        }
      }
    })
  }

  close(): void {
    this.#end()
  }
}

/** Only the question goes out: nothing of the plan, nothing of the conversation. */
function requestOf(question: string) {
  return {
    header: { app_id: settings.chat.appId, uid: crypto.randomUUID().replaceAll('-', '') },
    parameter: { chat: { domain: 'generalv3.5', temperature: 0.5 } },
    payload: { message: { text: [{ role: 'user', content: question }] } },
  }
}
