import { type Game, type GameLevel, audio, pictureTable } from './Game'

/** What the games on note lengths and pitches have in common. */
const shared = pictureTable(import.meta.glob<string>('./vl_yingao_c/*.svg', { eager: true, import: 'default' }))

export function musicPictures(start: string | undefined): Game['pictures'] {
  return {
    start,
    startButton: shared.vl_icon_kthd_button4_big,
    victory: shared.vl_icon_kthd4_element10,
    restartButton: shared.vl_icon_kthd_button1_big,
  }
}

/** Four levels by their titles; each calls with a sound of its own. */
export function musicLevels(titles: string[], prompt: string): GameLevel[] {
  return titles.map((title, index) => ({
    level: index + 1,
    iconSrc: shared[`vl_yinchang_b${index + 1}2`],
    activeSrc: shared[`vl_yinchang_b${index + 1}1`],
    title,
    checkpoint: `第${'一二三四'[index]}关`,
    audioSrc: audio(`${prompt}${index + 1}.MP3`),
  }))
}
