import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type EffectScope, effectScope } from 'vue'
import { checkShapeCaptcha, createShapeCaptcha, sendVerificationCode } from '../api/verification'
import { useShapeCaptcha } from './useShapeCaptcha'

vi.mock('../api/verification')
vi.mock('../api/decryptServerPayload', () => ({ decryptServerPayload: (content: string) => content }))

let scope: EffectScope
const onEnd = vi.fn()

async function openCaptcha() {
  const captcha = scope.run(() => useShapeCaptcha({ account: 'a@school.org' }, onEnd))!
  await vi.advanceTimersByTimeAsync(0)
  return captcha
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockReturnValue()
  scope = effectScope()
  onEnd.mockReset()
  vi.mocked(createShapeCaptcha).mockReset().mockResolvedValue({
    repData: { originalImageBase64: ' PHN2Zz4= ', secretKey: 'k', token: 't', targetShapeIcon: 'data:image/png;base64,AA==' },
  })
  vi.mocked(checkShapeCaptcha).mockReset().mockResolvedValue({ repCode: '0000', repData: { captchaVerification: 'v' } })
  vi.mocked(sendVerificationCode).mockReset().mockResolvedValue(undefined)
})
afterEach(() => { scope.stop(); vi.useRealTimers() })

it('takes one click a picture, and sends the code with its proof', async () => {
  const captcha = await openCaptcha()
  expect(captcha).toMatchObject({
    picture: { value: 'data:image/svg+xml;base64,PHN2Zz4=' },
    targetIcon: { value: 'data:image/png;base64,AA==' },
  })
  void captcha.click(10.4, 20.6)
  await captcha.click(50, 50)
  await vi.advanceTimersByTimeAsync(300)
  expect(vi.mocked(checkShapeCaptcha).mock.calls).toEqual([[10, 21, 't']])
  expect(sendVerificationCode).toHaveBeenCalledWith({ account: 'a@school.org', captchaVerification: 'v', token: 't' })
  expect(onEnd.mock.calls).toEqual([[true]])
})

it.each([
  ['misses', () => vi.mocked(checkShapeCaptcha).mockResolvedValue({ repCode: '9999', repData: { captchaVerification: '' } }), { pictures: 2, ends: [] }],
  ['meets a dead line', () => vi.mocked(sendVerificationCode).mockRejectedValue(new Error('Network Error')), { pictures: 2, ends: [] }],
  ['is refused', () => vi.mocked(sendVerificationCode).mockRejectedValue({ code: 1, msg: 'too many codes' }), { pictures: 1, ends: [[false]] }],
])('goes on after a click that %s, unless the dialog is closed', async (_what, prepare, { pictures, ends }) => {
  prepare()
  const captcha = await openCaptcha()
  await captcha.click(1, 1)
  await vi.advanceTimersByTimeAsync(2000)
  expect(createShapeCaptcha).toHaveBeenCalledTimes(pictures)
  expect(onEnd.mock.calls).toEqual(ends)

  await captcha.load()
  void captcha.click(1, 1)
  scope.stop()
  await vi.advanceTimersByTimeAsync(5000)
  expect(createShapeCaptcha).toHaveBeenCalledTimes(pictures + 1)
  expect(onEnd.mock.calls).toEqual(ends)
})
