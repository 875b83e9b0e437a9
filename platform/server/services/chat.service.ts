/*
 * Plays a signed WebSocket chat: the connection's query is checked first, then a single question
 * is logged, possibly spoiled by a planned fault, and answered with a lesson plan in timed frames.
 * The key, secret and app id come from the settings, so a client must be configured with the same
 * ones.
 */
import { createHmac } from 'node:crypto'
import { setTimeout as wait } from 'node:timers/promises'
import type { WebSocket } from 'ws'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import { takeFault } from '../faults.ts'
import { defineService } from '../service.ts'

const path = '/v3.5/chat'
const { VITE_CHAT_API_KEY: apiKey, VITE_CHAT_API_SECRET: apiSecret, VITE_CHAT_APP_ID: appId } = appSettings('webtool')
const signatureMinutes = 5

interface Question {
  header: { app_id: string; uid: string }
  payload: { message: { text: { role: string; content: string }[] } }
}

/** The outside chat service: it checks who asks, and writes its answer piece by piece. */
export default defineService({
  base: path,
  routes: {},
  sockets: {
    ''(socket, exchange) {
      if (!isSigned(exchange)) return socket.close(1008, 'HMAC signature does not match')
      // Just the first message counts; a second question needs a new connection.
      socket.once('message', (data) => void answer(socket, exchange, JSON.parse(String(data)) as Question))
    },
  },
})

function isSigned({ query, headers }: Exchange): boolean {
  const date = query.get('date') ?? ''
  // Host, date and request line must stand in this order with single line breaks, as the client
  // signs the same text.
  const signature = createHmac('sha256', apiSecret!).update(`host: ${headers.host}\ndate: ${date}\nGET ${path} HTTP/1.1`).digest('base64')
  const authorization = `api_key="${apiKey}", algorithm="hmac-sha256", headers="host date request-line", signature="${signature}"`
  // The date may lie up to five minutes, 300,000 ms, to either side. A missing date parses to NaN,
  // which fails the comparison.
  return Math.abs(Date.now() - Date.parse(date)) < signatureMinutes * 60_000
    && query.get('host') === headers.host
    && Buffer.from(query.get('authorization') ?? '', 'base64').toString() === authorization
}

async function answer(socket: WebSocket, { world, origin, headers }: Exchange, question: Question): Promise<void> {
  const send = (frame: object) => socket.send(JSON.stringify(frame))
  // Logged before the fault is taken, so a question that gets no answer is still on record.
  world.log({ at: Date.now(), origin, method: 'GET', path, query: {}, headers: headers as Record<string, string>, body: question, status: 101 })
  const fault = await takeFault(world, path)
  if (fault?.cut === 'before') return socket.terminate()
  if (question.header.app_id !== appId || fault?.status) return send({ header: { code: fault?.status ?? 11200, message: 'AppIdNoAuthError', status: 2 } })

  // The class [^] also matches line breaks, so the joined pieces give back the whole text; 60
  // characters become 24, 24 and 12.
  const pieces = writeLessonPlan(question.payload.message.text.at(-1)?.content ?? '').match(/[^]{1,24}/g)!
  for (const [index, content] of [...pieces, ''].entries()) {
    // The added empty piece carries the end mark: three pieces make four frames with status 0, 1,
    // 1, 2.
    const status = index === 0 ? 0 : index < pieces.length ? 1 : 2
    send({ header: { code: 0, message: 'Success', status }, payload: { choices: { status, seq: index, text: [{ role: 'assistant', content, index: 0 }] } } })
    if (fault?.cut === 'middle') return socket.terminate()
    await wait(60)
  }
}

function writeLessonPlan(topic: string): string {
  return `《${topic}》教学设计
一、教学目标
1. 结合生活中的例子认识“${topic}”，能用自己的话说出它的含义。
2. 经历观察、操作和交流的过程，会用所学解决简单的问题。
二、教学重点与难点
重点：理解“${topic}”的意义。难点：在新的情境中灵活运用。
三、教学过程
1. 情境导入（5分钟）：出示图片，请学生说一说看到了什么，引出课题。
2. 探究新知（15分钟）：小组动手操作，记录发现，全班交流，教师板书要点。
3. 巩固练习（12分钟）：先独立完成基础题，再合作挑战一道拓展题。
4. 课堂小结（5分钟）：学生说收获，教师梳理“${topic}”的知识结构。
四、作业布置
找一找生活中与“${topic}”有关的例子，明天带来和同学分享。`
}
