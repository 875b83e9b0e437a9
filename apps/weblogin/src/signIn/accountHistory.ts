import { decryptCfb, encryptCfb } from '@teaching/ciphers'
import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { webviewBridge } from '../shell/bridge'
import { isInHost } from '../shell/bridge/hosts'
import { settings } from '../shell/settings'

export interface AccountHistoryEntry {
  account: string
  /** As typed; empty for an account that signed in by code. */
  password: string
  /** "YYYY-MM-DD" */
  lastLoginTime: string
}

const storageKey = 'accountHistory'
const longestHistory = 10

/** The remembered accounts, newest first. The host keeps the same text as the page, and its copy wins. */
export function useAccountHistory() {
  const entries = ref<AccountHistoryEntry[]>([])
  /** What is stored before the host's copy is there would wipe out the accounts that only the host knows. */
  let loaded: Promise<void> | undefined
  const load = () => (loaded ??= read())

  async function read(): Promise<void> {
    const hostCopy = isInHost() ? await askHost() : ''
    const found = readHistory(hostCopy) ?? readHistory(localStorage.getItem(storageKey) ?? '')
    if (found) entries.value = found
    localStorage.setItem(storageKey, writeHistory(entries.value))
  }

  async function save(): Promise<void> {
    const text = writeHistory(entries.value)
    try {
      localStorage.setItem(storageKey, text)
      if (isInHost()) await webviewBridge.saveAccountHistory(text)
    } catch (error) {
      logFailure('save the account history', error)
    }
  }

  /** A known account keeps its place. */
  async function remember(account: string, password: string): Promise<void> {
    await loaded
    const known = entries.value.find((entry) => entry.account === account)
    if (known) Object.assign(known, { password, lastLoginTime: today() })
    else entries.value = [{ account, password, lastLoginTime: today() }, ...entries.value].slice(0, longestHistory)
    await save()
  }

  /** Puts a chosen account first. */
  async function prefer(entry: AccountHistoryEntry): Promise<void> {
    entries.value = [{ ...entry, lastLoginTime: today() }, ...entries.value.filter((other) => other !== entry)]
    await save()
  }

  /** The host hears of an emptied list too, or its copy would bring the account back. */
  async function forget(account: string): Promise<void> {
    entries.value = entries.value.filter((entry) => entry.account !== account)
    await save()
  }

  return { entries, load, remember, prefer, forget }
}

async function askHost(): Promise<string> {
  try {
    return await webviewBridge.getAccountHistory() ?? ''
  } catch (error) {
    logFailure('ask the host for the account history', error)
    return ''
  }
}

export function today(): string {
  return new Date().toISOString().slice(0, 10)
}

function writeHistory(entries: AccountHistoryEntry[]): string {
  return encryptCfb(JSON.stringify(entries), settings.accountHistoryKey)
}

/** Undefined for a text that holds no list. Older pages stored it in the clear. */
function readHistory(text: string): AccountHistoryEntry[] | undefined {
  if (!text) return undefined
  for (const read of [() => decryptCfb(text, settings.accountHistoryKey) || '[]', () => text]) {
    try {
      const list: unknown = JSON.parse(read())
      if (Array.isArray(list)) return list as AccountHistoryEntry[]
    } catch {
      // The next form may fit.
    }
  }
  return undefined
}
