/*
 * Runs a matching game from its start through its levels to victory. A picked card is held until a
 * card it refers to is picked; the pair then vanishes after a short wait, and an empty grid ends
 * the level. Matching, the move to the next level and switching by hand share one timer, so
 * entering a level cancels whatever was still pending.
 */
import { onScopeDispose, ref, shallowRef } from 'vue'
import { AudioPlayer } from './AudioPlayer'
import { type Game, type GameCard, audio, shuffle } from './Game'

const matchDelayMs = 50
const nextLevelDelayMs = 1500

/** The rules of all matching games: which cards may be picked, what they do, and the way through the levels. */
export function useMatchingGame(game: Game) {
  const player = AudioPlayer.getInstance()
  const state = ref<'start' | 'playing' | 'victory'>('start')
  const level = shallowRef(game.levels[0]!)
  // Dealing reads the level, so the level has to be set before this.
  const grid = ref(deal())
  let held: GameCard | undefined
  /** The only one that waits: for a match to resolve, or for the next level. */
  let timer: ReturnType<typeof setTimeout> | undefined
  let isMatching = false

  // Without this a late timer would still play sounds and change levels after the owner is gone.
  onScopeDispose(() => {
    clearTimeout(timer)
    player.stop()
  })

  function deal(): GameCard[] {
    const cards = game.cards.filter((card) => card.level.includes(level.value.level))
    // Each card is copied, so the flags set during play don't reach the game's own cards.
    return shuffle(game.deal(cards)).map((card) => ({ ...card, isShow: true, isSelected: false }))
  }

  function play(source: string): void {
    if (source) player.play(source)
  }

  function start(): void {
    if (state.value === 'playing') return
    state.value = 'playing'
    play(level.value.audioSrc)
  }

  function pick(card: GameCard): void {
    // While a pair waits to vanish, further picks are ignored; otherwise a second match would
    // overwrite the timer.
    if (!card.isShow || isMatching) return
    player.stop()
    if (held && card.id !== held.id) {
      if (held.refs.includes(card.id)) return match(held, card)
      play(game.errorSrc)
    }
    // After a mismatch the new card replaces the held one, if it may be held at all; if not, the
    // old one stays held.
    if (!game.canBeHeld(card, level.value.level)) return
    for (const other of grid.value) other.isSelected = false
    card.isSelected = true
    held = card
    play(card.audioSrc)
  }

  function match(...pair: GameCard[]): void {
    isMatching = true
    for (const card of pair) card.isSelected = true
    timer = setTimeout(() => {
      isMatching = false
      held = undefined
      play(audio('success.MP3'))
      for (const card of pair) Object.assign(card, { isShow: false, isSelected: false })
      if (!grid.value.some(({ isShow }) => isShow)) endLevel()
    }, matchDelayMs)
  }

  function endLevel(): void {
    play(audio('victory.MP3'))
    // Level numbers count from 1 and the list from 0, so the number of level 1 is the index of
    // level 2; after the last there is none.
    const next = game.levels[level.value.level]
    if (next) {
      timer = setTimeout(() => switchLevel(next), nextLevelDelayMs)
    } else {
      enter(game.levels[0]!)
      state.value = 'victory'
    }
  }

  function switchLevel(next: Game['levels'][number]): void {
    if (next === level.value) return
    enter(next)
    play(next.audioSrc)
  }

  function enter(next: Game['levels'][number]): void {
    clearTimeout(timer)
    // A level may be entered in the middle of a match, whose cleared timer can no longer lift this
    // block.
    isMatching = false
    held = undefined
    level.value = next
    grid.value = deal()
  }

  return { state, level, grid, start, pick, switchLevel }
}
