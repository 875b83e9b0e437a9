/*
 * Builds the game on note lengths from a table of five values and one of four forms. Every level
 * uses two forms, thus 10 cards, which `dealTwice` makes 20.
 */
import { type Card, type Game, audio, dealTwice, pictureTable } from './Game'
import { musicLevels, musicPictures } from './musicGames'

const pictures = pictureTable(import.meta.glob<string>('./length/*.svg', { eager: true, import: 'default' }))

const values = [
  { sound: 'half_beat', alts: ['半拍', '半格长的条', '八分音符', '简谱 5 加下划线'] },
  { sound: '1beat', alts: ['1拍', '1格长的条', '四分音符', '简谱 5'] },
  { sound: '2beat', alts: ['2拍', '2格长的条', '二分音符', '简谱 5 -'] },
  { sound: '3beat', alts: ['3拍', '3格长的条', '附点二分音符', '简谱 5 - -'] },
  { sound: '4beat', alts: ['4拍', '4格长的条', '全音符', '简谱 5 - - -'] },
]

/** Numbers of beats, bars over a grid of beats, staff and numbered notation. A pair begins with what isn't sought. */
const forms = [
  { level: [1, 2, 3], beginsIn: [2, 3] },
  { level: [1], beginsIn: [1] },
  { level: [3, 4], beginsIn: [4] },
  { level: [2, 4], beginsIn: [4] },
]

/**
 * Form 2 with value 3 gives 5 * 2 + 3 + 1 = 14. `canBeHeld` goes back from it: 13 / 5, rounded
 * down, is form 2. Both must change together.
 */
const idOf = (form: number, value: number) => values.length * form + value + 1

/**
 * All forms of a value refer to each other and to themselves: value 2 has the ids 3, 8, 13 and 18.
 */
const cards = forms.flatMap(({ level }, form) => values.map(({ sound, alts }, value): Card => ({
  id: idOf(form, value),
  name: '',
  iconSrc: pictures[`vl_yinchang_a${value}${form + 1}`],
  alt: alts[form]!,
  audioSrc: audio(`${sound}.MP3`),
  refs: forms.map((_, other) => idOf(other, value)),
  level,
})))

export const lengthGame: Game = {
  levels: musicLevels(['找出相应时值的数字', '找出相应时值的简谱', '找出相应时值的五线谱', '找出相应时值的简谱和五线谱'], 'remind'),
  cards,
  pictures: musicPictures(pictures.vl_yinchang_1),
  errorSrc: audio('error.MP3'),
  deal: dealTwice,
  canBeHeld: ({ id }, level) => forms[Math.floor((id - 1) / values.length)]!.beginsIn.includes(level),
}
