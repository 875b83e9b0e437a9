import { encryptEcb } from '@teaching/ciphers'
import toolSettings from '../../../apps/webtool/.env.platform?raw'
import type { AppWindow } from './types.ts'

/** What a host tells of itself and of the demo teacher, in the form that it gives it. */
const record = { userId: '1001', versionNumber: '5.2.1', systemType: 'Windows', firmware: 'B860-3.4', unitType: '86-inch board', systemVersion: 'Windows 11' }
const key = /^VITE_CREDENTIAL_KEY=(.*)$/m.exec(toolSettings)![1]!
const data = encodeURIComponent(encodeURIComponent(encryptEcb(JSON.stringify(record), key)))

export default [
  { title: 'Feedback', app: 'webtool', route: `#/feedback?data=${data}`, width: 640, height: 720 },
] satisfies AppWindow[]
