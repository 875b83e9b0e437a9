import { decryptCbc, encodeBase64 } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import { defineService, oldSystem } from '../service.ts'
import { worldPart } from '../World.ts'
import { drawPuzzle } from './signIn/drawPuzzle.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'
import { explain } from './signIn/explain.ts'
import { sendCode } from './signIn/sendCode.ts'

const { VITE_CREDENTIAL_KEY: key = '' } = appSettings('webmine')

/** Where the pieces of open puzzles belong, by phone number. */
const positions = worldPart(() => new Map<string, number>())

/** Codes of the old system: a puzzle comes before each text message. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'GET /common/getCodeGraph'({ world, query }) {
      const { picture, piece, x } = drawPuzzle()
      positions(world).set(query.get('phone') ?? '', x)
      return oldSystem.success({
        ...encryptPayload(JSON.stringify({ xPosition: x })),
        srcImage: address(picture),
        cutImage: address(piece),
      })
    },

    /** One try a puzzle. */
    'POST /common/sendSms'(exchange) {
      const { phone, content, offset } = exchange.body ?? {}
      const open = positions(exchange.world)
      const x = open.get(phone)
      open.delete(phone)
      if (x === undefined || JSON.parse(decryptCbc(content, key, offset)).xPosition !== x) return oldSystem.refusal(explain(exchange, 'wrongCaptcha'))
      sendCode(exchange, phone, 'ANYTHING')
      return oldSystem.success()
    },
  },
  controls: {
    /** How far the slider of the newest puzzle has to be dragged, in pixels. */
    sliderDistance: (world) => Math.round(([...positions(world).values()].at(-1) ?? 0) * 386.5 / 352),
  },
})

function address(picture: string): string {
  return `data:image/svg+xml;base64,${encodeBase64(picture)}`
}
