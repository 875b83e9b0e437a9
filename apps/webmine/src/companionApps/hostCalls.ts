import { logFailure } from '@teaching/failure-log'
import { callHost, currentEnv, textOf } from '../shell/host/callHost'
import { WebviewEnv } from '../shell/host/webviewStore'

/** The base address of a companion server in the host; empty when there is none. */
export async function getWebServerUrl(type: string | number): Promise<string> {
  try {
    return textOf(await callHost('getWebServerUrl', type))
  } catch (error) {
    logFailure('ask for a companion server', error)
    return ''
  }
}

/** Takes the recording's description as JSON text. */
export async function openVideoRecord(recording: string): Promise<void> {
  if (currentEnv() !== WebviewEnv.Android) await callHost('openVideoRecord', recording)
}
