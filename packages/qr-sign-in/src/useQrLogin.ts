import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, ref } from 'vue'
import { drawQrCode, loadDrawing } from './drawQrCode'
import { QrLoginSocket, type ScanMessage } from './QrLoginSocket'
import { ScanCodeType } from './ScanCodeType'

export enum LoadState {
  Loading = 1,
  Shown,
  Failed,
}

export enum ScanState {
  Waiting = 1,
  Expired,
  Scanned,
  /** By the phone, or refused by the service. */
  Cancelled,
  SigningIn,
  Failed,
}

export interface SignInCode {
  /** What the phone reads. */
  text: string
  webSocketPath: string
  /**
   * Turns an authorised scan into a session, at the service that gave this code. Answers false, or rejects, when
   * there is none to be had.
   */
  signIn: (uuid: string) => Promise<boolean>
}

const pingPeriodMs = 30_000
const longestSilenceMs = 60_000
const failureDelayMs = 1000

const scanStates: Partial<Record<ScanCodeType, ScanState>> = {
  [ScanCodeType.QR_CODE]: ScanState.Scanned,
  [ScanCodeType.TIME_OUT]: ScanState.Expired,
  [ScanCodeType.CANCEL]: ScanState.Cancelled,
  [ScanCodeType.UNAUTHORIZED]: ScanState.Cancelled,
  [ScanCodeType.AUTHORIZED]: ScanState.SigningIn,
}

/**
 * Signs in with a code that a phone scans: fetches and draws it, and follows what the phone does. It loads the
 * first code at once and stops with the panel that uses it.
 */
export function useQrLogin(requestCode: () => Promise<SignInCode>, onSignedIn: () => void) {
  const loadState = ref(LoadState.Loading)
  const scanState = ref(ScanState.Waiting)
  /** The address of the code's picture. */
  const picture = ref('')
  let socket: QrLoginSocket | undefined
  let newestRequest = 0
  let failureTimer: ReturnType<typeof setTimeout> | undefined

  /** Begins anew. A session that is on its way still arrives. */
  function refresh(): Promise<void> {
    loadState.value = LoadState.Loading
    scanState.value = ScanState.Waiting
    // The old code leaves the screen, and nothing that a phone does with it may change the view of the next one.
    socket?.close()
    socket = undefined
    return renew()
  }

  /** Puts another code in the place of the one on show, which counts until then. */
  async function renew(): Promise<void> {
    const request = ++newestRequest
    try {
      const [code] = await Promise.all([requestCode(), loadDrawing()])
      const drawn = await drawQrCode(code.text)
      if (request !== newestRequest) return
      picture.value = drawn
      loadState.value = LoadState.Shown
      socket?.close()
      socket = new QrLoginSocket(code.webSocketPath, pingPeriodMs, longestSilenceMs, followScan(code), expire)
    } catch (error) {
      logFailure('load a QR code', error)
      if (request === newestRequest) loadState.value = LoadState.Failed
    }
  }

  /** Whatever a phone does with the code from now on, nobody here hears of it. */
  function expire(): void {
    if ([ScanState.Waiting, ScanState.Scanned].includes(scanState.value)) scanState.value = ScanState.Expired
  }

  function followScan({ signIn }: SignInCode): (message: ScanMessage) => void {
    let isAuthorised = false
    return ({ scanCodeType, uuid }) => {
      scanState.value = scanStates[scanCodeType] ?? scanState.value
      // A service that says it twice, as after a reconnection, gives one session.
      if (scanCodeType !== ScanCodeType.AUTHORIZED || isAuthorised) return
      isAuthorised = true
      void exchange(signIn, uuid)
    }
  }

  async function exchange(signIn: SignInCode['signIn'], uuid: string): Promise<void> {
    const line = socket
    try {
      if (await signIn(uuid)) {
        socket?.close()
        onSignedIn()
        return
      }
    } catch (error) {
      logFailure('sign in with a scanned code', error)
    }
    // The next code has nothing to do with it.
    if (line !== socket) return
    failureTimer = setTimeout(() => { scanState.value = ScanState.Failed }, failureDelayMs)
  }

  void refresh()
  onScopeDispose(() => {
    newestRequest += 1
    clearTimeout(failureTimer)
    socket?.close()
  })

  return { loadState, scanState, picture, refresh, renew }
}
