import { expect, it } from 'vitest'
import { readLandingQuery } from './landingQuery'

const content = 'a+b/c+d=='

it.each([
  ['as it is', content],
  ['escaped once', encodeURIComponent(content)],
  ['escaped twice', encodeURIComponent(encodeURIComponent(content))],
])('gives the service back its payload that came %s', (_delivery, delivered) => {
  const query = `uuid=1&offset=2&content=${delivered}`
  for (const address of [`/?${query}#/redirectPage/google`, `/#/redirectPage/google?${query}&type=h5`]) {
    expect(readLandingQuery(new URL(address, 'http://x') as unknown as Location)?.content).toBe(content)
  }
})
