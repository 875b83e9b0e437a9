/*
 * Builds the game on pitches from seven notes in four forms. Every level uses two forms, thus 14
 * cards; `dealWithThreePairs` adds six to reach 20, where dealing twice would give 28.
 */
import { type Card, type Game, audio, dealWithThreePairs, pictureTable } from './Game'
import { musicLevels, musicPictures } from './musicGames'

const pictures = pictureTable(import.meta.glob<string>('./pitch/*.svg', { eager: true, import: 'default' }))

/**
 * The order counts: a note's place here sets its ids, its number in the notation and the names of
 * its pictures.
 */
const notes = [
  { name: 'C4', syllable: 'do', place: '下加一线' },
  { name: 'D4', syllable: 're', place: '下加一间' },
  { name: 'E4', syllable: 'mi', place: '第一线' },
  { name: 'F4', syllable: 'fa', place: '第一间' },
  { name: 'G4', syllable: 'sol', place: '第二线' },
  { name: 'A4', syllable: 'la', place: '第二间' },
  { name: 'B4', syllable: 'si', place: '第三线' },
]

type Note = (typeof notes)[number]

/** Numbered notation, piano keys, syllables and staff notation. */
const forms: { level: number[]; picture: (number: number) => string; alt: (note: Note, number: number) => string }[] = [
  { level: [2, 4], picture: (number) => `vl_yinchang_a${number}1`, alt: (_, number) => `简谱 ${number}` },
  { level: [1], picture: (number) => `vl_yinchang_a${number}2`, alt: (_, number) => `第${number}个白键` },
  { level: [1, 2, 3], picture: (number) => `vl_yingao_a3${number}`, alt: ({ syllable }) => syllable },
  { level: [3, 4], picture: (number) => `vl_yingao_a4${number}`, alt: ({ place }) => `五线谱${place}` },
]
/**
 * The place of the syllables in `forms`; it has to move along with their row.
 */
const syllables = 2

const idOf = (form: number, note: number) => notes.length * form + note + 1

const cards = forms.flatMap(({ level, picture, alt }, form) => notes.map((note, index): Card => ({
  id: idOf(form, index),
  name: '',
  iconSrc: pictures[picture(index + 1)],
  alt: alt(note, index + 1),
  audioSrc: audio(`pitch/${note.name}.mp3`),
  refs: forms.map((_, other) => idOf(other, index)),
  level,
})))

export const pitchGame: Game = {
  levels: musicLevels(['找出相应的唱名', '找出相应的简谱', '找出相应的五线谱', '找出相应的简谱和五线谱'], 'pitch/p_remind'),
  cards,
  pictures: musicPictures(pictures.vl_yingao_1),
  errorSrc: audio('error.MP3'),
  deal: dealWithThreePairs,
  // Level 1 seeks the syllables, so a pair can't begin with one: "sol" has id 7 * 2 + 4 + 1 = 19,
  // and 18 / 7, rounded down, is 2. In the other levels either side may begin.
  canBeHeld: ({ id }, level) => level !== 1 || Math.floor((id - 1) / notes.length) !== syllables,
}
