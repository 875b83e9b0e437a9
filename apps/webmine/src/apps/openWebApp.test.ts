import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { useWebviewStore, WebviewEnv } from '../shell/host/webviewStore'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import type { AppRecord } from './appApi'
import { openWebApp } from './openWebApp'

vi.mock('./appApi', () => ({ verifyJobRole: async () => ({ data: true }) }))

const partner = 'https://homework.test/brontavi/loginforvelmologin'
const imitation = 'https://evil.test/brontavi/loginforvelmologin'

it.each([
  ['the partner', partner, ['https://homework.test'], true],
  ['a website that only looks like the partner', imitation, ['https://homework.test'], false],
  ['a website with the partner in its path', `https://evil.test/${partner}`, ['https://homework.test'], false],
  ['any such address where no origin is set', imitation, [], true],
])('hands the session to %s: %s, %j, %s', async (_case, skipPath, partnerOrigins, isTrusted) => {
  setActivePinia(createPinia())
  useUserInfoStore().$patch({ token: 'access-token', userInfo: { userId: 1, newUserId: '2', schoolId: 3 } })
  Object.assign(settings, { signsInToPartner: true, partnerOrigins })
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await openWebApp({ id: skipPath + partnerOrigins.join(), skipPath } as AppRecord)
  expect(open).toHaveBeenCalledExactlyOnceWith(isTrusted ? `${skipPath}?accountNumber=2&secretKey=access-token&schoolId=3` : skipPath, '_blank', 'noopener')
})

it('opens only websites in the host', async () => {
  const viewApp = vi.fn(async () => '')
  vi.stubGlobal('webBrowserObj', { viewApp })
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  const addresses = ['https://blog.test/', 'blog.test/3-2', 'file:///C:/Users', ' java\tscript:steal()']
  for (const skipPath of addresses) await openWebApp({ id: skipPath, skipPath } as AppRecord)
  expect(viewApp.mock.calls).toEqual([['https://blog.test/', 'https://blog.test/'], ['blog.test/3-2', 'blog.test/3-2']])
})
