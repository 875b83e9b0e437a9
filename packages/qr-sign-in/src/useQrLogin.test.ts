/*
 * Runs useQrLogin against fake sockets and a mocked drawing, and follows a code from its request
 * through the scan to a session, a failure or its expiry. The composable starts by itself inside
 * an effect scope, which stands for the panel; stopping the scope triggers its cleanup. Since
 * requests and sign-ins are promises, the tests let them settle before they look at the state or
 * the newest socket.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type EffectScope, effectScope } from 'vue'
import { FakeSocket, fakeSockets } from './FakeSocket'
import { LoadState, ScanState, type SignInCode, useQrLogin } from './useQrLogin'

// The picture carries the text of its code, so a test can tell which code is on show without
// drawing one.
vi.mock('./drawQrCode', () => ({ drawQrCode: async (text: string) => `picture of ${text}`, loadDrawing: async () => {} }))

let scope: EffectScope
beforeEach(() => {
  fakeSockets()
  scope = effectScope()
})
afterEach(() => { scope.stop(); vi.useRealTimers(); vi.unstubAllGlobals(); vi.restoreAllMocks() })

function code(text: string, signIn: SignInCode['signIn'] = async () => true): SignInCode {
  return { text, webSocketPath: `wss://codes.example/${text}`, signIn }
}

/**
 * Lets pending promises run, and timers that are due at once, such as the late close event of a
 * FakeSocket.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)
const lastSocket = () => FakeSocket.all.at(-1)!

it('shows the code asked for last, and signs in at the service that gave it', async () => {
  const chinese = vi.fn(async () => true)
  const international = vi.fn(async () => true)
  const signedIn = vi.fn()
  // The composable takes the slow answer as it starts, and renew takes the quick one. When the
  // slow one arrives after 3 s it is no longer the newest request, so it gets neither the picture
  // nor a socket.
  const answers = [
    new Promise<SignInCode>((resolve) => { setTimeout(resolve, 3000, code('slow', chinese)) }),
    Promise.resolve(code('quick', international)),
  ]
  const login = scope.run(() => useQrLogin(() => answers.shift()!, signedIn))!
  await login.renew()
  await vi.advanceTimersByTimeAsync(5000)
  expect(login.picture.value).toBe('picture of quick')
  expect(FakeSocket.open).toHaveLength(1)

  lastSocket().accept().say({ data: { scanCodeType: '2002', uuid: 'u' } })
  expect(login.scanState.value).toBe(ScanState.Scanned)
  lastSocket().say({ data: { scanCodeType: '2008', uuid: 'u' } })
  // The service repeats itself, and the code must still be exchanged only once.
  lastSocket().say({ data: { scanCodeType: '2008', uuid: 'u' } })
  await settle()
  expect(international.mock.calls).toEqual([['u']])
  expect(chinese).not.toHaveBeenCalled()
  expect(signedIn).toHaveBeenCalledTimes(1)
  expect(FakeSocket.open).toHaveLength(0)
  expect(login.scanState.value).toBe(ScanState.SigningIn)
})

it('hears nothing more of an old code, even of a socket that was about to reconnect', async () => {
  const signIn = vi.fn(async () => true)
  const login = scope.run(() => useQrLogin(async () => code('any', signIn), () => {}))!
  await settle()
  const old = lastSocket().accept()
  old.break()
  await login.refresh()
  old.say({ data: { scanCodeType: '2008', uuid: 'old' } })
  // Longer than the 2 s a reconnection waits, so one left over from the old code would show up as
  // a second open socket.
  await vi.advanceTimersByTimeAsync(10_000)
  expect(FakeSocket.open).toHaveLength(1)
  expect(login.scanState.value).toBe(ScanState.Waiting)
  expect(signIn).not.toHaveBeenCalled()

  scope.stop()
  expect(FakeSocket.open).toHaveLength(0)
})

it.each([
  ['refuses', async () => { throw new Error('refused') }],
  ['has no session', async () => false],
])('tells of a failed sign-in when the service %s, and begins anew', async (_what, signIn) => {
  const login = scope.run(() => useQrLogin(async () => code('any', signIn), () => {}))!
  await settle()
  lastSocket().accept().say({ data: { scanCodeType: '2008', uuid: 'u' } })
  // The failure appears one second after the sign-in has failed: at 999 ms the panel still shows
  // the signing in, and one millisecond later the failure.
  await vi.advanceTimersByTimeAsync(999)
  expect(login.scanState.value).toBe(ScanState.SigningIn)
  await vi.advanceTimersByTimeAsync(1)
  expect(login.scanState.value).toBe(ScanState.Failed)
  await login.refresh()
  expect(login).toMatchObject({ loadState: { value: LoadState.Shown }, scanState: { value: ScanState.Waiting } })
})

it.each([
  ['no answer', async () => { throw new Error('no answer') }],
  ['no socket', async () => ({ ...code('any'), webSocketPath: '' })],
])('offers to try again after %s', async (_what, request) => {
  // The socket is made after the state has become Shown, so when its constructor throws, the catch
  // in renew has to replace that with Failed.
  const login = scope.run(() => useQrLogin(request, () => {}))!
  await settle()
  expect(login.loadState.value).toBe(LoadState.Failed)
})

it('shows a code as expired once nobody reports on it any more, but lets a sign-in end', async () => {
  // This sign-in never settles, which holds the second code in SigningIn while its line goes away.
  const login = scope.run(() => useQrLogin(async () => code('any', () => new Promise(() => {})), () => {}))!
  await settle()
  lastSocket().accept().close()
  await settle()
  expect(login.scanState.value).toBe(ScanState.Expired)
  await login.refresh()
  const next = lastSocket().accept()
  next.say({ data: { scanCodeType: '2008', uuid: 'u' } })
  // Expiry replaces only Waiting and Scanned. An authorised scan no longer needs the line, so its
  // end must not cover up the sign-in.
  next.close()
  await settle()
  expect(login.scanState.value).toBe(ScanState.SigningIn)
})
