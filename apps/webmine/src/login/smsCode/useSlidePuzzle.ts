import { logFailure } from '@teaching/failure-log'
import { isAxiosError } from 'axios'
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { decryptAes, encryptAes, randomHex } from '../../shell/http/ciphers'
import type { OldReply } from '../../shell/http/envelopes'
import { getCodeGraph, sendSms } from '../../shell/services/signIn/smsCode'
import { judgeSlide } from './judgeSlide'

export interface SmsRequest {
  phone: string
  codeType: string
}

export enum PuzzleStatus {
  Ready = 1,
  Passed,
  Failed,
}

export const srcW = 352
export const sliderBlockWidth = 40
const cutW = 72
/** The piece goes a little slower than the slider, so that both reach their ends together. */
const pace = srcW / (cutW - sliderBlockWidth + srcW + 2.5)

const noPuzzle = { srcImage: '', cutImage: '', correctX: 0 }

/** A piece that a person drags to its place, for which the service then sends a text message. `onSent` gets its answer. */
export function useSlidePuzzle(request: () => SmsRequest, onSent: (reply: OldReply) => void) {
  const puzzle = ref(noPuzzle)
  const isBusy = ref(false)
  const hasNoNetwork = ref(false)
  const check = reactive({ status: PuzzleStatus.Ready, tip: '' })
  const drag = reactive({ isPressed: false, offset: 0 })
  const cutLeft = computed(() => pace * drag.offset)
  /** Of all drags: a straight line counts as a program's only as long as there was no other. */
  const moveYTrails: number[] = []
  let press = { x: 0, time: 0 }
  let newestFetch = 0
  const timers = new Set<ReturnType<typeof setTimeout>>()

  function later(delayMs: number, work: () => void): void {
    timers.add(setTimeout(work, delayMs))
  }

  function stop(): void {
    newestFetch += 1
    timers.forEach(clearTimeout)
    timers.clear()
  }
  onScopeDispose(stop)

  async function refresh(): Promise<void> {
    stop()
    const fetch = newestFetch
    puzzle.value = noPuzzle
    Object.assign(check, { status: PuzzleStatus.Ready, tip: '' })
    Object.assign(drag, { isPressed: false, offset: 0 })
    hasNoNetwork.value = false
    isBusy.value = true
    try {
      const { data } = await getCodeGraph(request())
      if (fetch !== newestFetch || !data) return
      const { xPosition } = JSON.parse(decryptAes(data.content, data.offset)) as { xPosition: number }
      puzzle.value = { srcImage: data.srcImage, cutImage: data.cutImage, correctX: xPosition }
    } catch (error) {
      logFailure('fetch a puzzle', error)
      if (fetch !== newestFetch) return
      hasNoNetwork.value = isAxiosError(error) && !error.response
      later(3000, () => { hasNoNetwork.value = false })
    } finally {
      if (fetch === newestFetch) isBusy.value = false
    }
  }

  function start(event: PointerEvent): void {
    if (isBusy.value || !puzzle.value.cutImage || check.status !== PuzzleStatus.Ready) return
    // All that follows comes here, wherever the pointer goes.
    ;(event.currentTarget as Element).setPointerCapture(event.pointerId)
    press = { x: event.clientX, time: Date.now() }
    moveYTrails.push(event.clientY)
    drag.isPressed = true
  }

  function move({ clientX, clientY }: PointerEvent): void {
    if (!drag.isPressed) return
    moveYTrails.push(clientY)
    const offset = clientX - press.x
    if (offset >= 0 && offset + sliderBlockWidth < srcW) drag.offset = offset
  }

  async function release({ clientX }: PointerEvent): Promise<void> {
    if (!drag.isPressed) return
    drag.isPressed = false
    if (clientX === press.x) return
    const { correctX } = puzzle.value
    const { passes, tip } = judgeSlide({ durationMs: Date.now() - press.time, moveYTrails, cutLeft: cutLeft.value, correctX })
    if (passes) await send(correctX, tip)
    else fail(tip)
  }

  async function send(xPosition: number, tip: string): Promise<void> {
    isBusy.value = true
    try {
      const offset = randomHex(64)
      const content = encryptAes(JSON.stringify({ xPosition, YPosition: randomHex(64) }), offset)
      const reply = await sendSms({ offset, content, ...request() })
      Object.assign(check, { status: PuzzleStatus.Passed, tip })
      // The text message is on its way, whatever becomes of the puzzle.
      setTimeout(onSent, 1000, reply)
    } catch (error) {
      logFailure('send a text message', error)
      fail('验证失败')
    } finally {
      isBusy.value = false
    }
  }

  function fail(tip: string): void {
    Object.assign(check, { status: PuzzleStatus.Failed, tip })
    later(850, () => void refresh())
  }

  return { puzzle, isBusy, hasNoNetwork, check, drag, cutLeft, refresh, stop, start, move, release }
}
