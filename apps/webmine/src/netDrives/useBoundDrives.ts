import { computed, ref, shallowRef, watch } from 'vue'
import { currentEnv } from '../shell/host/callHost'
import { cloudStorageAuthorization, googleLogin, openWhenKnown } from '../shell/host/openPages'
import { WebviewEnv } from '../shell/host/webviewStore'
import { runForTeacher } from '../shell/http/runForTeacher'
import { useLoaded } from '../shell/http/useLoaded'
import { getNetworkDiskList } from '../shell/services/netDrives'
import { type NetDriveAccount, type NetDriveRef, refOf } from './netDrive'
import { readAuthorizationAddress } from './readAuthorizationAddress'

/** The accounts of one kind that the teacher has bound, and the one that is open. */
export function useBoundDrives(bizType: string, { isSaving }: { isSaving: boolean }) {
  const { data, state, reload } = useLoaded('list the bound drives', async () => (await getNetworkDiskList<NetDriveAccount>({ bizType })).data ?? [], [])
  /** Drives that have turned their token away; the service may not know yet. */
  const signedOut = ref(new Set<string>())
  const accounts = computed(() => data.value.map((account) =>
    (signedOut.value.has(String(account.id)) ? { ...account, isPastDue: true } : account)))

  const current = shallowRef<NetDriveRef>()
  /** Counts: each opening builds a new browser, also for the same drive. */
  const opening = ref(0)
  watch(current, () => { opening.value++ }, { flush: 'sync' })
  const openFirst = () => {
    const first = accounts.value.find(({ isPastDue }) => !isPastDue)
    current.value = first && refOf(first)
  }
  watch(data, openFirst)

  const isAuthorizing = ref(false)

  /** The new account shows when the page is opened anew: nobody tells the page when the provider is done. */
  async function authorizeNetDrive(): Promise<void> {
    if (isAuthorizing.value) return
    isAuthorizing.value = true
    const open = !isSaving && currentEnv() === WebviewEnv.Android ? cloudStorageAuthorization : googleLogin
    await runForTeacher('open the page that binds a drive', () => openWhenKnown(() => readAuthorizationAddress(bizType), open))
    isAuthorizing.value = false
  }

  /** Asks for the accounts anew and opens the first one. */
  async function startOver(): Promise<void> {
    current.value = undefined
    await reload()
    if (state.value === 'failed') openFirst()
  }

  return {
    accounts,
    state,
    current,
    opening,
    isAuthorizing,
    authorizeNetDrive,
    startOver,
    open: (account: NetDriveAccount) => { current.value = refOf(account) },
    /** The provider has ended the sign-in of the open drive. */
    async leaveLapsed(): Promise<void> {
      if (current.value) signedOut.value.add(current.value.id)
      await startOver()
    },
  }
}
