import type { Checkpoint } from './Checkpoint.ts'
import type { StorageReply } from './sendOnce.ts'

/** Gets the fraction done from 0 to 1, and from an upload in parts also where it stands and the last reply. */
export type ProgressListener = (fraction: number, checkpoint?: Checkpoint, reply?: StorageReply) => void

/** Progress is shown to people: more often than this it only costs time. */
const everyMs = 100

/** Turns what has left into honest progress: what the storage refused leaves it again, and only success makes it whole. */
export class Progress {
  checkpoint: Checkpoint | undefined
  #reply: StorageReply | undefined
  #fraction = 0
  #toldAt = 0

  constructor(readonly size: number, readonly doneBefore: number, readonly listener: ProgressListener = () => {}) {}

  moveTo(sentBytes: number): void {
    this.#fraction = Math.min((this.doneBefore + sentBytes) / (this.size || 1), 0.99)
    if (Date.now() - this.#toldAt >= everyMs) this.#tell()
  }

  reach(checkpoint: Checkpoint, reply?: StorageReply): void {
    this.checkpoint = checkpoint
    this.#reply = reply
    this.#tell()
  }

  finish(): void {
    this.#fraction = 1
    this.#tell()
  }

  #tell(): void {
    this.#toldAt = Date.now()
    this.listener(this.#fraction, this.checkpoint, this.#reply)
  }
}
