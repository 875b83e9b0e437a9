/*
 * Runs the sign-in of both systems from request to answer, through the real routing but without a
 * network. openBoard gives each test a world of its own, so codes and bindings don't leak between
 * tests, while the routing is loaded once for all. ask plays the page or the phone, control
 * reaches into the world for what a person would read, and listen records what a page's socket is
 * told. The order of calls within a test matters, as codes and proofs are used up on the way.
 */
import { EventEmitter } from 'node:events'
import { decryptCbc, md5 } from '@teaching/ciphers'
import { expect, it } from 'vitest'
import type { WebSocket } from 'ws'
import { olderBinding } from '../../../hosts/usbDrives.ts'
import { appSettings } from '../../appSettings.ts'
import { loadServices, Routing } from '../../routing.ts'
import { World } from '../../World.ts'
import { encryptPayload } from './encryptPayload.ts'

const routing = new Routing(await loadServices())
const { VITE_PAYLOAD_KEY: payloadKey = '' } = appSettings('weblogin')
const base = '/services/gateway/api'

function openBoard() {
  const world = new World('test')
  // Headers stay empty, so explain answers in English; the origin returns later in the address
  // that a provider sends the phone back to.
  const exchange = (method: string, url: string, body?: unknown) => {
    const { pathname: path, searchParams: query } = new URL(url, 'http://localhost')
    return { world, origin: 'http://weblogin.windows-test.localhost:4300', method, path, query, headers: {}, params: {}, body }
  }
  async function ask(method: string, path: string, body?: unknown): Promise<any> { // oxlint-disable-line typescript/no-explicit-any -- answers differ by call
    const request = exchange(method, `${base}/${path}`, body)
    // An unknown route throws here and fails the test; the params of the match replace the empty
    // ones.
    const { handler, params } = routing.find(method, request.path)!
    return handler({ ...request, params })
  }
  // Takes the first service that has a control of this name; value may be left out, as for
  // captchaTarget.
  const control = (name: string, value?: unknown) => routing.services.find(({ controls }) => controls?.[name])!.controls![name]!(world, value)
  return {
    ask,
    control,
    /** Clicks the right shape of a new captcha, a little beside its middle. */
    async passCaptcha() {
      const { token } = (await ask('GET', 'code/shape/create')).data.repData
      // The test can't look at the picture, so a control tells the centre. The click below lands
      // about 12.7 away from it, inside the radius of 31.
      const { x, y } = control('captchaTarget') as { x: number; y: number }
      const click = `code/shape/check?clickX=${x + 9}&clickY=${y - 9}&token=${token}`
      const { captchaVerification } = (await ask('POST', click)).data.repData
      return { click, proof: { captchaVerification, token } }
    },
    /** What a page hears on a socket. */
    listen(address: string): unknown[] {
      const heard: unknown[] = []
      // An emitter is enough of a socket to register handlers on, and send keeps just the
      // scanCodeType of each message.
      const socket = Object.assign(new EventEmitter(), { send: (text: string) => heard.push(JSON.parse(text).data?.scanCodeType) })
      const request = exchange('GET', address)
      routing.findSocket(request.path)!(socket as unknown as WebSocket, request)
      return heard
    },
  }
}

it('lets a QR code sign in once, at the service that has made it', async () => {
  const { ask, listen } = openBoard()
  const { data } = await ask('GET', 'dmpauth/login/wechat/getQrCodePath?clientType=OLVIO')
  const phone = new URLSearchParams(decryptCbc(data.content, payloadKey, data.offset).split('?')[1])
  const uuid = phone.get('uuid')
  const heard = listen(data.webSocketPath)

  // The phone has to scan first: an early decision is turned down without spoiling the code.
  expect((await ask('GET', `dmpauth/login/wechat/auth?uuid=${uuid}`)).data.scanCodeType).toBe('2007')
  await ask('GET', `dmpauth/login/wechat/scan?${phone}`)
  expect((await ask('POST', 'dmpauth/login/wechat/login', { uuid })).code).toBe(1)
  expect((await ask('GET', `dmpauth/login/wechat/auth?uuid=${uuid}`)).data.scanCodeType).toBe('2008')
  // The same decision doesn't count twice, even though the page hasn't signed in yet.
  expect((await ask('GET', `dmpauth/login/wechat/auth?uuid=${uuid}`)).data.scanCodeType).toBe('2004')
  expect(heard).toEqual(['2002', '2008'])
  // A page that connects late is told the decision at once.
  expect(listen(data.webSocketPath)).toEqual(['2008'])

  // The international login refuses a code made for WeChat and doesn't use it up, as the next line
  // shows.
  expect((await ask('POST', 'dmpauth/login/international/login', { uuid })).code).toBe(1)
  expect((await ask('POST', 'dmpauth/login/wechat/login', { uuid })).data.access_token).toBeTruthy()
  expect((await ask('POST', 'dmpauth/login/wechat/login', { uuid })).code).toBe(1)
  expect(listen(data.webSocketPath)).toEqual([])
})

it('sends one code for one good click, and the code signs in once', async () => {
  const { ask, control, passCaptcha } = openBoard()
  const account = '13800000002'
  // Centres of shapes start at 44, 46, so a click at 1, 1 is at least 62 away from any of them and
  // misses for certain.
  const wrong = (await ask('GET', 'code/shape/create')).data.repData.token
  expect((await ask('POST', `code/shape/check?clickX=1&clickY=1&token=${wrong}`)).data.repCode).toBe('9999')

  const { click, proof } = await passCaptcha()
  // A token is good for one check, even when the click was right.
  expect((await ask('POST', click)).data.repCode).toBe('9999')
  const send = () => ask('POST', 'dmpauth/verificationCode/send', { account, bizType: 'LOGIN', ...proof })
  // The proof, too, pays for one message only.
  expect([(await send()).code, (await send()).code]).toEqual([0, 1])

  const code = control('sentCode', account)
  const signIn = () => ask('POST', 'dmpauth/login/verifyCodeLogin', { username: account, code, clientType: 'WEB' })
  expect([(await signIn()).code, (await signIn()).code]).toEqual([0, 1])
})

it('sends a text message for a solved puzzle, and the old system lets in by it', async () => {
  const { ask, control } = openBoard()
  const phone = '13800000001'
  const { content, offset } = (await ask('GET', `oldSystem/cloudClass/common/getCodeGraph?phone=${phone}&codeType=`)).data
  const { xPosition } = JSON.parse(decryptCbc(content, payloadKey, offset))
  // The solution goes back under a fresh offset, in the same form in which the service hands over
  // its texts.
  const sms = { ...encryptPayload(JSON.stringify({ xPosition, YPosition: '0' })), phone, codeType: '' }
  expect((await ask('POST', 'oldSystem/cloudClass/common/sendSms', sms)).state).toBe('1')
  expect((await ask('POST', 'oldSystem/cloudClass/common/sendSms', sms)).state).toBe('2')
  const { data } = await ask('POST', 'oldSystem/cloudClass/web/whiteWare/doLogin', { telephone: phone, vCode: control('sentCode', phone) })
  expect(data.sessionUser.userName).toBe('王晓雨')
})

it('registers only with the proof of a checked code, and lets the new teacher in everywhere', async () => {
  const { ask, control, passCaptcha } = openBoard()
  const account = 'nora@school.test'
  await ask('POST', 'oldSystem/cloudClass/web/whiteWare/emailCode', { email: account })
  const register = (fields: object) => ask('POST', 'dmpauth/login/registerAndLogin', { username: account, password: 'digest', ...fields })
  // The bare code from the message isn't enough: registering wants the encrypted text that the
  // check hands out below.
  expect((await register({ code: control('sentCode', account), token: 'page' })).code).toBe(1)

  const { proof } = await passCaptcha()
  await ask('POST', 'dmpauth/verificationCode/send', { account, bizType: 'REGISTER', ...proof })
  const { data } = await ask('POST', 'dmpauth/verificationCode/check', { account, bizType: 'REGISTER', code: control('sentCode', account), token: 'page' })
  const code = decryptCbc(data.content, payloadKey, data.offset)
  // The proof belongs to the token it was checked with; naming another one is refused but leaves
  // the proof usable for the next line.
  expect((await register({ code, token: 'another' })).code).toBe(1)
  expect((await register({ code, token: 'page' })).data.access_token).toBeTruthy()
  expect((await register({ code, token: 'page' })).code).toBe(1)

  expect((await ask('GET', `oldSystem/cloudClass/resource/login/verifyEmail?email=${account}`)).data).toBe(true)
  // The old system expects md5 over digest, account and salt, so the digest here must be the one
  // registered above.
  const signIn = { email: account, etcType: '1', password: md5(`digest${account}${appSettings('webmine').VITE_PASSWORD_SALT}`) }
  expect((await ask('POST', 'oldSystem/cloudClass/web/whiteWare/doLogin', signIn)).state).toBe('1')
})

it('swaps the key of an older drive for a credential, and ends it when the drive is bound anew', async () => {
  const { ask, control } = openBoard()
  const { usbCode: usbSerial, key } = olderBinding
  const { data: credential } = await ask('POST', 'dmpauth/login/usbUpdateOldBind', { content: key, usbSerial })
  // Called before and after the new binding with the same credential, so a different result comes
  // from the binding.
  const signIn = async () => (await ask('POST', 'dmpauth/login/usbLogin', credential)).code
  expect(await signIn()).toBe(0)

  // Has to come first: it makes the login code that control reads for the binding.
  await ask('GET', 'oldSystem/cloudClass/web/whiteWare/getAccountLoginCode')
  const binding = { telephone: '13800000002', password: md5('chalk-2026'), userCode: usbSerial, code: control('loginCode') }
  const { data: userKey } = await ask('POST', 'oldSystem/cloudClass/web/whiteWare/bindingUDisk', binding)
  expect(await signIn()).toBe(1)
  expect((await ask('POST', 'oldSystem/cloudClass/web/whiteWare/doLogin', { userKey })).data.sessionUser.userName).toBe('Emily Carter')
  expect((await ask('POST', 'oldSystem/cloudClass/web/whiteWare/doLogin', { userKey: key })).state).toBe('2')
})

it('signs in the page with the QR code when a phone comes back from a provider with a new identity', async () => {
  const { ask, listen } = openBoard()
  const { webSocketPath } = (await ask('GET', 'dmpauth/login/international/getQrCodePath')).data
  // Names the page's QR code; uuId further down names the identity that came back from the
  // provider.
  const codeUuid = webSocketPath.split('uuid=')[1]
  const { content, offset } = (await ask('GET', `uni-login/login/getAuthorizationCode?bizType=7&type=h5&uuid=${codeUuid}`)).data
  const { redirectUrl } = JSON.parse(decryptCbc(content, payloadKey, offset))
  // The two steps up resolve against the base, so the path becomes /services/account-site/
  // followed by the request's part.
  const { address } = await ask('POST', `../../account-site/${redirectUrl.split('request=')[1]}`, { email: 'nora@mail.test', escapes: 1 })
  expect(address).toContain('http://weblogin.windows-test.localhost:4300/#/redirectPage/google?')

  const landing = Object.fromEntries(new URLSearchParams(address.split('?')[1]))
  const { scanCodeType, uuId, account } = (await ask('POST', 'dmpauth/thirdparty/google/auth', landing)).data
  expect({ scanCodeType, account }).toEqual({ scanCodeType: '2005', account: 'nora@mail.test' })
  await ask('POST', 'dmpauth/thirdparty/google/register', { username: account, password: 'digest', uuid: uuId })
  const heard = listen(webSocketPath)
  // Passes the teacher of the identity on to the page's QR code, whose socket then hears 2008.
  expect((await ask('POST', `dmpauth/login/qrcode/google/preLogin?uuid=${uuId}`)).code).toBe(0)
  expect(heard).toEqual(['2008'])
  // The identity has served the page and can't sign in a second time on the phone.
  expect((await ask('POST', `dmpauth/thirdparty/google/login?uuid=${uuId}`)).code).toBe(1)
  expect((await ask('POST', 'dmpauth/login/international/login', { uuid: codeUuid })).data.access_token).toBeTruthy()
})
