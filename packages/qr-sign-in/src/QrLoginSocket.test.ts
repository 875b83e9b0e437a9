/*
 * Checks when a QrLoginSocket keeps its line, replaces it or gives it up, on fake sockets and fake
 * time. A test connects, plays the service on the raw sockets in FakeSocket.all and moves the
 * clock, while the two mocks record what reaches the caller.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { FakeSocket, fakeSockets } from './FakeSocket'
import { QrLoginSocket } from './QrLoginSocket'

beforeEach(fakeSockets)
afterEach(() => { vi.useRealTimers(); vi.unstubAllGlobals(); vi.restoreAllMocks() })

const address = 'wss://codes.example/1'
const connect = (handler = vi.fn(), onEnd = vi.fn()) => ({ handler, onEnd, socket: new QrLoginSocket(address, 30_000, 60_000, handler, onEnd) })

it('stays open while pongs come, and closes for good a minute after the last one', () => {
  const { onEnd } = connect()
  const line = FakeSocket.all[0]!.accept()
  for (let pong = 0; pong < 5; pong++) {
    vi.advanceTimersByTime(30_000)
    line.say({ type: 'pong' })
  }
  expect(line.sent).toEqual(Array.from({ length: 5 }, () => '{"type":"ping"}'))
  // The last pong came at 150 s and set the watchdog to 210 s. The ping at 180 s doesn't move it,
  // so the line still stands one millisecond before.
  vi.advanceTimersByTime(59_999)
  expect(line.readyState).toBe(1)
  expect(onEnd).not.toHaveBeenCalled()
  vi.advanceTimersByTime(120_000)
  expect(FakeSocket.all).toHaveLength(1)
  expect(line.readyState).toBe(3)
  expect(onEnd).toHaveBeenCalledOnce()
})

it('connects anew once after an error, and not after the service has closed', () => {
  const { handler, onEnd } = connect()
  FakeSocket.all[0]!.accept().break()
  // The first error has already made the socket let go of this line, so another one from it must
  // not start a second reconnection.
  FakeSocket.all[0]!.onerror?.({ type: 'error' })
  vi.advanceTimersByTime(5000)
  expect(FakeSocket.all).toHaveLength(2)

  const second = FakeSocket.all[1]!.accept()
  second.onmessage?.({ data: 'no JSON' })
  second.say({ data: { scanCodeType: '2002', uuid: 'u' } })
  expect(handler.mock.calls).toEqual([[{ scanCodeType: '2002', uuid: 'u' }]])
  expect(onEnd).not.toHaveBeenCalled()
  second.close()
  vi.advanceTimersByTime(300_000)
  expect(FakeSocket.all).toHaveLength(2)
  expect(onEnd).toHaveBeenCalledOnce()
})

it('ends after a minute without a line, also when the device has slept meanwhile', () => {
  const { onEnd } = connect()
  // No connection is ever accepted, so the time of last hearing stays at the start. The retry at
  // 60 s still connects, as the limit must be exceeded; the one at 62 s ends the line.
  for (let second = 0; second < 70; second += 2) {
    FakeSocket.open[0]?.break()
    vi.advanceTimersByTime(2000)
  }
  expect(onEnd).toHaveBeenCalledOnce()

  const afterNight = connect()
  FakeSocket.all.at(-1)!.accept()
  // Moves the clock without firing timers, as sleep does. The retry after the break then finds 14
  // hours of silence and ends instead of connecting.
  vi.setSystemTime(Date.now() + 14 * 3600_000)
  FakeSocket.all.at(-1)!.break()
  vi.advanceTimersByTime(2000)
  expect(afterNight.onEnd).toHaveBeenCalledOnce()
})

it.each([
  ['while it connects', () => {}],
  ['while a reconnection waits', () => { FakeSocket.all[0]!.accept().break() }],
])('ends for good when closed %s', (_when, prepare) => {
  const { socket, handler, onEnd } = connect()
  prepare()
  socket.close()
  vi.advanceTimersByTime(10_000)
  FakeSocket.all[0]!.say({ data: { scanCodeType: '2008', uuid: 'u' } })
  expect(FakeSocket.all).toHaveLength(1)
  expect(handler).not.toHaveBeenCalled()
  expect(onEnd).not.toHaveBeenCalled()
})
