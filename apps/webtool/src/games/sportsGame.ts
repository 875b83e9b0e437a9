/*
 * Builds the sports game, where pictures are matched with written names. Both levels have five
 * names, thus 10 cards, which `dealTwice` makes 20.
 */
import { settings } from '../shell/settings'
import { type Card, type Game, dealTwice } from './Game'

/**
 * Without a `staticFiles` setting there is no address, rather than a broken one.
 */
const picture = (name: string) => settings.staticFiles && `${settings.staticFiles}/web_static_subject_tool/sport_lianliankan/${name}.webp`

const levels = [
  { title: '找出与文字相应的球', checkpoint: '第一关', names: ['橄榄球', '棒球', '篮球', '乒乓球', '足球'] },
  { title: '找出与文字相应的运动', checkpoint: '第二关', names: ['击剑', '举重', '滑雪', '冲浪', '骑行'] },
]

/** A picture and its name have neighbouring ids. */
const cards = levels.flatMap(({ names }, index) => names.flatMap((name, place): Card[] => {
  // Picture ids are odd, name ids even. The third name of the second level gets 2 * (1 * 5 + 2) +
  // 1 = 15 and 16. This holds while the levels have equally many names; otherwise ids could clash.
  const id = 2 * (index * names.length + place) + 1
  const common = { audioSrc: '', level: [index + 1] }
  return [
    { ...common, id, name: '', iconSrc: picture(`tiyu_option_${index + 1}_${place + 1}`), alt: `图片：${name}`, refs: [id + 1] },
    { ...common, id: id + 1, name, alt: '', refs: [id] },
  ]
}))

export const sportsGame: Game = {
  levels: levels.map(({ title, checkpoint }, index) => {
    const tab = picture(`tiyu_level_${index + 1}`)
    return { level: index + 1, iconSrc: tab, activeSrc: tab, title, checkpoint, audioSrc: '' }
  }),
  cards,
  pictures: {
    start: picture('welcome'),
    startButton: picture('play-button'),
    victory: picture('result_background'),
    restartButton: picture('reset_button'),
    exitButton: picture('exit_button'),
  },
  errorSrc: '',
  deal: dealTwice,
  canBeHeld: () => true,
}
