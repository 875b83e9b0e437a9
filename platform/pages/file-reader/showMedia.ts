/*
 * Plays a video or sound file in the browser's own player, which reads the blob through an object
 * URL.
 */
import type { Reader } from './main'

/**
 * The promise is fulfilled once the player is in place, without waiting for the file to be
 * decoded.
 */
export const showVideo: Reader = async (file, into) => play('video', file, into)
export const showSound: Reader = async (file, into) => play('audio', file, into)

function play(kind: 'video' | 'audio', file: Blob, into: HTMLElement): void {
  const player = document.createElement(kind)
  player.src = URL.createObjectURL(file)
  player.controls = true
  into.append(player)
}
