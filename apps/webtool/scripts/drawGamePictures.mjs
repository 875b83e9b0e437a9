// Draws all pictures of the matching games anew: `node apps/webtool/scripts/drawGamePictures.mjs`
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { lengthForms, pitchPictures, syllables } from './gamePictures/cards.mjs'
import { svg } from './gamePictures/paint.mjs'
import { againIcon, button, exitIcon, playIcon, startPictures, tab, victory } from './gamePictures/scenes.mjs'
import { sportsOptions } from './gamePictures/sports.mjs'

const games = join(import.meta.dirname, '../src/games')
/** The sports game has its pictures from the store of static files. */
const store = join(import.meta.dirname, '../../../platform/server/pictures/web_static_subject_tool/sport_lianliankan')

const card = (content) => svg(320, 180, content)
const startPicture = (content) => svg(1200, 640, content)
const startButton = svg(400, 132, button('开始', playIcon))
const againButton = svg(400, 132, button('再来一次', againIcon))
const victoryPicture = svg(720, 520, victory)
const tabPicture = (level, isCurrent) => svg(240, 84, tab(level, isCurrent))

function write(folder, pictures) {
  // With `recursive`, a folder that already exists is no error, so the script can run again and
  // overwrite its pictures.
  mkdirSync(folder, { recursive: true })
  for (const [name, content] of Object.entries(pictures)) writeFileSync(join(folder, name), content)
}

// The first digit in a name is the place in the list of beats, so half a beat is 0 and one to four
// beats keep their number; the second is the form, from 1. vl_yinchang_a03.svg is half a beat on
// the staff.
write(join(games, 'length'), {
  'vl_yinchang_1.svg': startPicture(startPictures.length),
  ...Object.fromEntries([0.5, 1, 2, 3, 4].flatMap((beats, value) => lengthForms.map((draw, form) => [`vl_yinchang_a${value}${form + 1}.svg`, card(draw(beats))]))),
})
write(join(games, 'pitch'), {
  'vl_yingao_1.svg': startPicture(startPictures.pitch),
  ...Object.fromEntries(syllables.flatMap((_, index) => Object.entries(pitchPictures(index)).map(([name, content]) => [`${name}.svg`, card(content)]))),
})
write(join(games, 'vl_yingao_c'), {
  'vl_icon_kthd_button4_big.svg': startButton,
  'vl_icon_kthd_button1_big.svg': againButton,
  'vl_icon_kthd4_element10.svg': victoryPicture,
  ...Object.fromEntries([1, 2, 3, 4].flatMap((level) => [1, 2].map((state) => [`vl_yinchang_b${level}${state}.svg`, tabPicture(level, state === 1)]))),
})

/**
 * The values are still SVG text here, whatever the names say; the browser below turns them into
 * WebP. Options are numbered in two rows of five: index 7 becomes tiyu_option_2_3.webp.
 */
const sports = {
  'welcome.webp': startPicture(startPictures.sports),
  'play-button.webp': startButton,
  'reset_button.webp': againButton,
  'result_background.webp': victoryPicture,
  'exit_button.webp': svg(80, 80, exitIcon),
  ...Object.fromEntries([1, 2].map((level) => [`tiyu_level_${level}.webp`, tabPicture(level, false)])),
  ...Object.fromEntries(sportsOptions.map((content, index) => [`tiyu_option_${index < 5 ? 1 : 2}_${(index % 5) + 1}.webp`, card(content)])),
}
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
try {
  const page = await browser.newPage()
  // This function runs inside the page, where nothing of this script is in reach. So the pictures
  // go in as an argument, and the bytes come back as base64 text.
  const drawn = await page.evaluate((pictures) => Promise.all(Object.entries(pictures).map(async ([name, content]) => {
    const picture = new Image()
    picture.src = `data:image/svg+xml,${encodeURIComponent(content)}`
    // The size is known and the picture can be drawn only once it is decoded.
    await picture.decode()
    const canvas = document.createElement('canvas')
    // Sharp on large boards, too.
    canvas.width = picture.width * 1.5
    // A card of 320 by 180 becomes 480 by 270 pixels.
    canvas.height = picture.height * 1.5
    canvas.getContext('2d').drawImage(picture, 0, 0, canvas.width, canvas.height)
    // Keeps what follows the comma of the data URL, the bare base64.
    return [name, canvas.toDataURL('image/webp', 0.9).split(',')[1]]
  })), sports)
  write(store, Object.fromEntries(drawn.map(([name, bytes]) => [name, Buffer.from(bytes, 'base64')])))
} finally {
  // Also runs when a picture fails to decode, so that no browser process stays behind.
  await browser.close()
}
