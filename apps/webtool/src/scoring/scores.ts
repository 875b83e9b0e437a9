/**
 * Starts groups at zero and changes scores in place, one point at a time, held between 0 and 99:
 * another point at 99 changes nothing.
 */
export interface ScoredGroup {
  title: string
  score: number
}

export const maxGroups = 5
export const minGroups = 2
export const defaultGroupKeys = ['A', 'B', 'C', 'D', 'E'].map((letter) => `view.group${letter}`)

const highestScore = 99

export function startScores(names: string[]): ScoredGroup[] {
  return names.map((title) => ({ title, score: 0 }))
}

export function changeScore(group: ScoredGroup, by: 1 | -1): void {
  group.score = Math.min(Math.max(group.score + by, 0), highestScore)
}
