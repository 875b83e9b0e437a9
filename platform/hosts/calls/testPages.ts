import { defineHostFeature } from '../calls.ts'

export default defineHostFeature({
  calls: {
    /** The Qt host answers each message, for developers who try the channel. */
    sendMsg: { kinds: ['QT'], run: (_host, text: string) => `收到：${text}`, signal: 'recvMsg' },
  },
})
