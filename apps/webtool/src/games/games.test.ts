/*
 * Plays the matching games through `useMatchingGame` with fake timers and a silent player, so that
 * waits pass at once and sounds can be read from `play`. The games' real cards are used, and the
 * numbers in the tests are ids computed by `idOf` in their files.
 */
import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AudioPlayer } from './AudioPlayer'
import type { Game, GameCard } from './Game'
import { lengthGame } from './lengthGame'
import { pitchGame } from './pitchGame'
import { sportsGame } from './sportsGame'
import { useMatchingGame } from './useMatchingGame'

const play = vi.fn()
const scope = effectScope()

beforeEach(() => {
  vi.useFakeTimers()
  play.mockClear()
  vi.spyOn(AudioPlayer, 'getInstance').mockReturnValue({ play, stop: vi.fn() } as unknown as AudioPlayer)
})
afterEach(() => vi.useRealTimers())

function open(game: Game, level = 1) {
  // The scope stands in for a component's, in which a composable would otherwise run.
  const match = scope.run(() => useMatchingGame(game))!
  match.start()
  match.switchLevel(game.levels[level - 1]!)
  return match
}

const left = (grid: GameCard[]) => grid.filter(({ isShow }) => isShow)

/** Clears the level as a class that knows all answers, whichever card may come first. */
function clear({ grid, pick }: ReturnType<typeof open>): void {
  const cards = grid.value
  for (let tries = 0; left(cards).length && tries < 100; tries++) {
    const [first] = left(cards)
    // In the music games a card's `refs` include its own id, so a copy of the same card has to be
    // ruled out.
    const partner = left(cards).find(({ id }) => id !== first!.id && first!.refs.includes(id))!
    // If the first card may not be held, the partner is, and the third pick completes the pair. If
    // it may, the pair is made after two picks and the third must change nothing.
    for (const card of [first!, partner, first!]) pick(card)
    vi.advanceTimersByTime(50)
  }
  expect(left(cards)).toEqual([])
}

it.each([['sports', sportsGame], ['note lengths', lengthGame], ['pitches', pitchGame]])('can clear every level of the game on %s', (_, game) => {
  const match = open(game)
  for (const level of game.levels) {
    expect(match.level.value).toBe(level)
    expect(match.grid.value).toHaveLength(20)
    clear(match)
    vi.advanceTimersByTime(1500)
  }
  // After the last level comes victory, with the first level already dealt again.
  expect([match.state.value, match.level.value.level, left(match.grid.value).length]).toEqual(['victory', 1, 20])
})

it('begins a pair with the side that is not sought, and tells a wrong card by its sound', () => {
  const { grid, pick } = open(lengthGame)
  const card = (id: number) => grid.value.filter((other) => other.id === id)
  // With five values to a form, 3 is the number for two beats and 8 the bar for it. Level 1 seeks
  // numbers, so only the bar may begin, and card 4, three beats, is wrong for it.
  const [number, prompt, copy] = [card(3)[0]!, ...card(8)]
  pick(number)
  expect([number.isSelected, play.mock.lastCall]).toEqual([false, [expect.stringMatching('remind1.MP3')]])
  pick(prompt!)
  pick(copy!)
  expect([prompt!.isSelected, copy!.isSelected, play.mock.lastCall]).toEqual([false, true, [expect.stringMatching('2beat.MP3')]])
  pick(card(4)[0]!)
  expect([copy!.isSelected, play.mock.lastCall]).toEqual([true, [expect.stringMatching('error.MP3')]])
})

it('takes one pair for three quick picks', () => {
  const { grid, pick } = open(lengthGame)
  const numbers = grid.value.filter(({ id }) => id === 1)
  pick(grid.value.find(({ id }) => id === 6)!)
  for (const card of numbers) pick(card)
  vi.advanceTimersByTime(50)
  expect(left(grid.value)).toHaveLength(18)
})

it('stays in the level that was chosen while the next one was waiting', () => {
  const match = open(lengthGame)
  clear(match)
  match.switchLevel(lengthGame.levels[3]!)
  // Longer than the 1500 ms in which a cleared level gives way to the next, so a leftover timer
  // would show.
  vi.advanceTimersByTime(2000)
  expect(match.level.value.level).toBe(4)
})
