export interface GameLevel {
  /** From 1. */
  level: number
  /** Pictures of the level's tab: while another level is played, and while this one is. */
  iconSrc?: string
  activeSrc?: string
  /** What is to be found. */
  title: string
  /** The level's name. */
  checkpoint: string
  /** Calls the class to the level. */
  audioSrc: string
}

export interface Card {
  id: number
  /** The text on a card without picture. */
  name: string
  iconSrc?: string
  /** Tells the picture in words. */
  alt: string
  audioSrc: string
  /** Ids of the cards that match this one. */
  refs: number[]
  /** The levels in which it is dealt. */
  level: number[]
}

/** A card in the grid. Copies of one card share its id. */
export interface GameCard extends Card {
  isShow: boolean
  isSelected: boolean
}

/** One of the matching games. Where a sound has no address, the game is silent. */
export interface Game {
  levels: GameLevel[]
  cards: Card[]
  pictures: Record<'start' | 'startButton' | 'victory' | 'restartButton', string | undefined> & { exitButton?: string }
  errorSrc: string
  /** Puts 20 cards together from those of a level. */
  deal: (cards: Card[]) => Card[]
  /** Whether a pair may begin with this card. */
  canBeHeld: (card: Card, level: number) => boolean
}

export const dealTwice = (cards: Card[]): Card[] => cards.flatMap((card) => [card, card])

/** Each card once, and three of the pairs again. */
export function dealWithThreePairs(cards: Card[]): Card[] {
  const pool = [...cards]
  const take = (index: number) => pool.splice(index, 1)[0]!
  const pairs = Array.from({ length: 3 }, () => {
    const drawn = take(Math.floor(Math.random() * pool.length))
    return [drawn, take(pool.findIndex(({ id }) => drawn.refs.includes(id)))]
  })
  return [...cards, ...pairs.flat()]
}

export function shuffle<Item>(items: Item[]): Item[] {
  const shuffled = [...items]
  for (let index = shuffled.length - 1; index > 0; index--) {
    const other = Math.floor(Math.random() * (index + 1))
    ;[shuffled[index], shuffled[other]] = [shuffled[other]!, shuffled[index]!]
  }
  return shuffled
}

/** Sounds lie beside the app's page, wherever that stands. */
export const audio = (name: string): string => `./audio/${name}`

/** The addresses of a folder's pictures by their names. */
export function pictureTable(files: Record<string, string>): Record<string, string> {
  return Object.fromEntries(Object.entries(files).map(([path, address]) => [path.replace(/^.*\/|\.svg$/g, ''), address]))
}
