/** Plays one sound at a time: a new one cuts off the last. */
export class AudioPlayer {
  static #instance?: AudioPlayer

  static getInstance(): AudioPlayer {
    return (AudioPlayer.#instance ??= new AudioPlayer())
  }

  readonly audioSource = new Audio()

  play(source: string, volume = 1): void {
    this.audioSource.ondurationchange = () => {
      this.audioSource.volume = volume
      this.resume()
    }
    this.audioSource.src = source
  }

  pause(): void {
    // A sound that is still loading would begin after all.
    this.audioSource.ondurationchange = null
    this.audioSource.pause()
  }

  stop(): void {
    this.pause()
    this.audioSource.currentTime = 0
  }

  resume(): void {
    // Refused when the next sound comes at once, or where the board plays none. A game goes on in silence.
    if (this.audioSource.paused) this.audioSource.play().catch(() => {})
  }
}
