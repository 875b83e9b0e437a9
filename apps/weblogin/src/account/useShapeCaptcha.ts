import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, ref } from 'vue'
import { decryptServerPayload } from '../api/decryptServerPayload'
import { type BizType, checkShapeCaptcha, createShapeCaptcha, sendVerificationCode } from '../api/verification'

export interface CodeRequest {
  /** A phone number or an e-mail address. */
  account: string
  bizType?: BizType
}

interface Tip {
  /** Key of its text. */
  text: string
  isGood: boolean
}

const missedClick = '9999'

/** One picture after the other, until a click on the right shape has sent the code. `onEnd` hears whether it was sent. */
export function useShapeCaptcha(request: CodeRequest, onEnd: (isSent: boolean) => void) {
  const picture = ref('')
  const targetIcon = ref('')
  const marks = ref<{ x: number; y: number }[]>([])
  const tip = ref<Tip>()
  /** From a click on, until the next picture: each takes one. */
  const isBusy = ref(false)
  const isOffline = ref(false)
  let token = ''

  let isClosed = false
  onScopeDispose(() => { isClosed = true })
  /** A closed dialog loads no picture, and doesn't close the next one. */
  const later = (delayMs: number, act: () => void) => setTimeout(() => { if (!isClosed) act() }, delayMs)

  async function load(): Promise<void> {
    picture.value = ''
    targetIcon.value = ''
    marks.value = []
    tip.value = undefined
    token = ''
    isBusy.value = true
    try {
      const { originalImageBase64, targetShapeIcon, secretKey, token: given } = (await createShapeCaptcha()).repData
      picture.value = pictureAddress(decryptServerPayload(originalImageBase64, secretKey))
      targetIcon.value = pictureAddress(decryptServerPayload(targetShapeIcon, secretKey))
      token = given ?? ''
    } catch (error) {
      logFailure('load a captcha', error)
      if (isNetworkFailure(error)) {
        isOffline.value = true
        later(3000, () => { isOffline.value = false })
      }
    } finally {
      isBusy.value = false
    }
  }

  async function click(x: number, y: number): Promise<void> {
    if (isBusy.value || !token) return
    isBusy.value = true
    marks.value.push({ x, y })
    try {
      const { repCode, repData } = await checkShapeCaptcha(Math.round(x), Math.round(y), token)
      if (repCode === missedClick) {
        tryAgain('auth.login.verifyImageError', 500)
        return
      }
      tip.value = { text: 'auth.login.verifyImageSuccess', isGood: true }
      await sendVerificationCode({ ...request, captchaVerification: repData.captchaVerification, token })
      // The code is on its way, even if the teacher has closed the dialog.
      setTimeout(onEnd, 300, true)
    } catch (error) {
      logFailure('send a verification code', error)
      // The service has said why it refuses; another picture wouldn't help.
      if ((error as { code?: unknown } | undefined)?.code === 1) later(300, () => onEnd(false))
      else tryAgain('auth.login.verifyImageErrortips', 1500)
    }
  }

  function tryAgain(text: string, delayMs: number): void {
    tip.value = { text, isGood: false }
    later(delayMs, load)
  }

  void load()
  return { picture, targetIcon, marks, tip, isBusy, isOffline, load, click }
}

/** The service gives a whole data address, or an SVG picture in Base64. */
function pictureAddress(decrypted: string): string {
  const text = decrypted.trim()
  return !text || text.startsWith('data:') ? text : `data:image/svg+xml;base64,${text}`
}

function isNetworkFailure(error: unknown): boolean {
  const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown }
  return !navigator.onLine || error instanceof TypeError || code === 'ECONNABORTED' || String(message).includes('Network Error')
}
