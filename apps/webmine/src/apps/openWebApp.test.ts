/*
 * Runs `openWebApp` against both ways of opening an address. In a plain browser it checks which
 * addresses get the session's values appended, by watching `window.open`. With a stubbed Windows
 * host it checks which addresses reach `viewApp` at all. Ids differ from case to case, because
 * `isSecondPress` goes by the id and could take the next case for a double press.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { useWebviewStore, WebviewEnv } from '../shell/host/webviewStore'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { type AppRecord, ApplyType } from './appApi'
import { openWebApp } from './openWebApp'

// Only the role check is replaced, so that it grants the role without a request; `ApplyType` and
// the rest stay real.
vi.mock('./appApi', async (load) => ({ ...await load<object>(), verifyJobRole: async () => ({ data: true }) }))

const partner = 'https://homework.test/brontavi/loginforvelmologin'
/**
 * Holds both words that `isPartnerApp` looks for and differs from the partner in its origin alone.
 */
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
  // Two cases share `imitation`, so the origins are part of the id as well.
  await openWebApp({ id: skipPath + partnerOrigins.join(), skipPath } as AppRecord)
  expect(open).toHaveBeenCalledExactlyOnceWith(isTrusted ? `${skipPath}?accountNumber=2&secretKey=access-token&schoolId=3` : skipPath, '_blank', 'noopener')
})

const own = ApplyType.Website
// "blog.test:8080/x" passes since digits and a slash after the colon read as a port, while
// "D:3-2.exe" has a hyphen after its digit and counts as a scheme. Tabs and leading blanks are
// dropped before the match, so "ms-\tmsdt:" is refused like "ms-msdt:". Web apps are held to the
// script schemes alone.
it.each([
  [own, 'https://blog.test/', true],
  [own, 'ftp://files.test/3-2', true],
  [own, 'blog.test:8080/x', true],
  [own, '/own/page', true],
  [own, '中文.com', true],
  [own, 'file:///C:/Users', false],
  [own, ' C:\\Windows\\calc.exe', false],
  [own, 'D:3-2.exe', false],
  [own, '\\\\computer\\share', false],
  [own, '//computer/share', false],
  [own, 'ms-msdt:/id', false],
  [own, 'ms-\tmsdt:/id', false],
  [own, ' java\tscript:steal()', false],
  [ApplyType.Web, ' java\tscript:steal()', false],
  [ApplyType.Web, 'file:///C:/lessons/index.html', true],
  [ApplyType.Web, 'school-app:start', true],
])('opens an app of kind %i at "%s" in the host: %s', async (applyType, skipPath, isOpened) => {
  setActivePinia(createPinia())
  const viewApp = vi.fn(async () => '')
  vi.stubGlobal('webBrowserObj', { viewApp })
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  const id = `${applyType} ${skipPath}`
  await openWebApp({ id, applyType, skipPath } as AppRecord)
  // A refused address makes `view` throw before the host is called, yet `openWebApp` still
  // resolves.
  expect(viewApp.mock.calls).toEqual(isOpened ? [[id, skipPath]] : [])
})
