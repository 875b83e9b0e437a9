import { defineService } from '../service.ts'
import { worldPart } from '../World.ts'

const station = '101210101'

const weather = worldPart(() => ({ info: '晴', temperature: 18 }))

/** The weather at the school. It answers without an envelope, and to anybody. */
export default defineService({
  base: '/services/gateway/api/weatherApi/rest',
  routes: {
    'GET /position': () => ({ code: station }),
    'GET /weather': ({ world, query }) => (query.get('stationid') === station ? { data: { real: { weather: weather(world) } } } : {}),
  },
  controls: {
    /** {info: "雨", temperature: 12} */
    weather: (world, now: { info: string; temperature?: number }) => void Object.assign(weather(world), now),
  },
})
