/*
 * Runs one real server for all tests and speaks to it over HTTP, through the same control address
 * that people use.
 */
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { createPlatform } from './createPlatform.ts'

const platform = await createPlatform()
let door = ''

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address can be read only once the server
  // listens.
  await new Promise<void>((resolve) => { platform.listen(0, resolve) })
  door = `http://localhost:${(platform.address() as AddressInfo).port}`
})
afterAll(() => platform.close())

async function control(method: string, path: string, body?: unknown): Promise<any> { // oxlint-disable-line typescript/no-explicit-any -- answers differ by switch
  const response = await fetch(`${door}/control/${path}`, { method, body: body === undefined ? undefined : JSON.stringify(body) })
  return response.json()
}

it('keeps boards and hosts apart', async () => {
  await control('PATCH', 'one/host/Windows', { language: 'en' })
  await control('POST', 'one/host/Windows/sign-out')
  expect((await control('GET', 'one/host/Windows')).state).toMatchObject({ language: 'en', newToken: '', userInfo: '' })
  // The first shares the board but not the host, the second the host but not the board; both must
  // still have their Chinese, signed-in start.
  for (const other of ['one/host/QT', 'two/host/Windows']) {
    const { state } = await control('GET', other)
    expect(state.language).toBe('zh')
    expect(JSON.parse(state.userInfo).userName).toBe('王晓雨')
  }
})
