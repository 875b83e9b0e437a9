/*
 * Plays out a race in which an account is remembered while the host's answer is still pending. The
 * mocked bridge returns a promise that the test settles by hand, so it can look at the state
 * before and after the answer.
 */
import { encryptCfb } from '@teaching/ciphers'
import { expect, it, vi } from 'vitest'
import { webviewBridge } from '../shell/bridge'
import { settings } from '../shell/settings'
import { useAccountHistory } from './accountHistory'

vi.mock('../shell/bridge', () => ({ webviewBridge: { getAccountHistory: vi.fn(), saveAccountHistory: vi.fn() } }))
vi.mock('../shell/bridge/hosts', () => ({ isInHost: () => true }))

it('keeps the accounts that only the host knows, when a sign-in is faster than its answer', async () => {
  const known = { account: 'old@school.org', password: 'chalk', lastLoginTime: '2026-12-01' }
  let answer!: (copy: string) => void
  vi.mocked(webviewBridge.getAccountHistory).mockReturnValue(new Promise((resolve) => { answer = resolve }))
  const history = useAccountHistory()
  // Must come before `remember`, which waits only for a load that has already begun.
  void history.load()
  const remembered = history.remember('new@school.org', '')
  expect(webviewBridge.saveAccountHistory).not.toHaveBeenCalled()
  answer(encryptCfb(JSON.stringify([known]), settings.accountHistoryKey))
  await remembered
  expect(history.entries.value).toMatchObject([{ account: 'new@school.org' }, known])
  // Loading writes to local storage alone, so the one save at the host is that of `remember`.
  expect(webviewBridge.saveAccountHistory).toHaveBeenCalledTimes(1)
})

