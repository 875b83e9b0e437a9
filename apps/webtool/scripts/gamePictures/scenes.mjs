/*
 * Composes the larger scenes of the matching games as strings of SVG: the start pictures, the
 * victory cup, and the buttons, icons and level tabs. Each string is only the inside of a picture;
 * the caller wraps it in an `svg` element of the size for which the coordinates were chosen. Start
 * pictures reuse the drawings of the real cards, shrunk and tilted, around a figure with a face.
 * Colour gradients are referred to by id, so a scene has to bring the definitions that its parts
 * use.
 */
import { lengthForms, pitchPictures } from './cards.mjs'
import { text } from './paint.mjs'
import { sportsOptions } from './sports.mjs'

/**
 * The caller's size counts in hundredths: 118 draws the face at 1.18 times the coordinates below,
 * which lie around 0, 0.
 */
const ink = '#1f3b5c'

const face = (x, y, size) => `<g transform="translate(${x} ${y}) scale(${size / 100})">
<path d="M-34-8c4-12 18-12 22 0M12-8c4-12 18-12 22 0" fill="none" stroke="${ink}" stroke-width="7" stroke-linecap="round"/>
<path d="M-17 8h34c0 27-34 27-34 0Z" fill="${ink}"/><path d="M-9 22q9-7 18 0-9 8-18 0Z" fill="#ff8a75"/>
<ellipse cx="-42" cy="10" rx="10" ry="7" fill="#ff8a75" opacity=".6"/><ellipse cx="42" cy="10" rx="10" ry="7" fill="#ff8a75" opacity=".6"/></g>`

/**
 * Found by the id in `url(#blue)`. A picture that uses it without this definition would lose the
 * fill or stroke.
 */
const blue = '<linearGradient id="blue" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#4dabff"/><stop offset="1" stop-color="#0d6fd8"/></linearGradient>'
const gold = '<linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffdc7a"/><stop offset="1" stop-color="#ffb52e"/></linearGradient>'

/**
 * Draws one piece for each place. Every third piece, from the first, is a bar turned by 47 degrees
 * times its index, the others are dots; the colours start again after five. Piece 3 is a bar in
 * the fourth colour, turned by 141 degrees.
 */
function confetti(places) {
  const colors = ['#ff8a75', '#ffc94d', '#2fbf9f', '#3d9cff', '#9a86f5']
  return places.map(([x, y], index) => {
    const fill = colors[index % colors.length]
    return index % 3 ? `<circle cx="${x}" cy="${y}" r="10" fill="${fill}"/>` : `<rect x="${x - 8}" y="${y - 18}" width="16" height="36" rx="8" fill="${fill}" transform="rotate(${index * 47} ${x} ${y})"/>`
  }).join('')
}

/** A card of the game as it lies on the board, smaller and tilted. */
const card = (content, x, y, angle) => `<g transform="translate(${x} ${y}) rotate(${angle}) scale(.84) translate(-160 -90)">
<rect x="-8" y="0" width="336" height="196" rx="28" fill="#0a57ab" opacity=".14"/><rect x="-8" y="-8" width="336" height="196" rx="28" fill="#fff"/>${content}</g>`

/** What the game is about: its name, somebody who plays along, and pairs of its cards. */
function start(name, friend, cards) {
  // Centre and angle of each card: two on the left, then two on the right. There are four places,
  // and a fifth card would throw when its missing place is spread.
  const places = [[190, 300, -7], [200, 500, 5], [1010, 300, 7], [1000, 500, -5]]
  return `<defs>${blue}${gold}</defs><ellipse cx="600" cy="410" rx="560" ry="210" fill="#fff" opacity=".6"/>
${confetti([[70, 180], [330, 190], [410, 290], [800, 280], [880, 185], [1130, 170], [390, 560], [815, 570], [30, 400], [1170, 410]])}
${text(name, 600, 140, 150, '#0a57ab')}<ellipse cx="600" cy="600" rx="150" ry="16" fill="#0a57ab" opacity=".15"/>${friend}
${cards.map((content, index) => card(content, ...places[index])).join('')}`
}

/** An eighth note that waves. */
const note = `<path d="M684 505V230c20 54 96 60 84 150" fill="none" stroke="url(#blue)" stroke-width="26" stroke-linecap="round" stroke-linejoin="round"/>
<path d="M684 500V236" stroke="#2a8bf0" stroke-width="26" stroke-linecap="round"/>
<path d="M566 580v22M630 580v22" stroke="#0a57ab" stroke-width="16" stroke-linecap="round"/><path d="M500 480q-36-8-40-52" fill="none" stroke="#0d6fd8" stroke-width="15" stroke-linecap="round"/>
<ellipse cx="598" cy="498" rx="106" ry="84" fill="url(#blue)" transform="rotate(-14 598 498)"/>${face(592, 492, 118)}`

/**
 * Each bar begins 9 higher than the one before and is 9 taller, so all end at 604: 520 + 84 for
 * the first, 466 + 138 for the last.
 */
const xylophone = ['#ff8a75', '#ffb35c', '#ffd75e', '#5fd0a5', '#4dabff', '#6f8df7', '#9a86f5'].map((fill, index) =>
  `<rect x="${460 + index * 41}" y="${520 - index * 9}" width="34" height="${84 + index * 9}" rx="8" fill="${fill}"/>`).join('')

/**
 * The ellipse in the colour of the ball comes after the seams and hides them where the face is
 * drawn.
 */
const ball = `<path d="M560 590v18M640 590v18" stroke="#7a3212" stroke-width="16" stroke-linecap="round"/><path d="M476 470q-34-18-30-62M724 470q34-18 30-62" fill="none" stroke="#c2570c" stroke-width="15" stroke-linecap="round"/>
<circle cx="600" cy="450" r="146" fill="#ff9440"/><path d="M600 304v292M454 450h292M500 344q84 106 0 212M700 344q-84 106 0 212" fill="none" stroke="#a8480c" stroke-width="8" opacity=".55"/>
<ellipse cx="600" cy="456" rx="92" ry="64" fill="#ff9440"/>${face(600, 450, 130)}`

/**
 * The name must belong to the index, as each set holds only its own four names: index 4 has
 * vl_yinchang_a51, but not vl_yinchang_a11. Another name would put the word undefined into the
 * picture.
 */
const pitch = (index, name) => pitchPictures(index)[name]
/**
 * Sports cards fill their whole area with colour, so their corners are cut to fit the rounded
 * white card. The id may appear twice in one picture, since both shapes are the same.
 */
const sport = (index) => `<clipPath id="corners"><rect width="320" height="180" rx="22"/></clipPath><g clip-path="url(#corners)">${sportsOptions[index]}</g>`

/**
 * Cards 0 and 2 make a pair, as do 1 and 3, so partners face each other across the figure. In the
 * sports picture, options 2 and 4 are the basketball and the football, matched by their words.
 */
export const startPictures = {
  length: start('音长连连看', note, [lengthForms[1](2), lengthForms[2](4), lengthForms[0](2), lengthForms[3](4)]),
  pitch: start('音高连连看', `${xylophone}<g transform="translate(240 130) scale(.6)">${note}</g>`, [pitch(0, 'vl_yinchang_a12'), pitch(4, 'vl_yingao_a45'), pitch(0, 'vl_yingao_a31'), pitch(4, 'vl_yinchang_a51')]),
  sports: start('体育连连看', ball, [sport(2), sport(4), text('篮球', 160, 122, 96, ink), text('足球', 160, 122, 96, ink)]),
}

/** The cup for a class that has cleared all levels. */
export const victory = `<defs>${gold}</defs>${confetti([[60, 130], [150, 50], [270, 90], [420, 40], [560, 90], [660, 60], [690, 200], [40, 300], [110, 210], [610, 300], [670, 370], [80, 420]])}
<path d="M232 150H130c0 120 50 170 130 176M488 150h102c0 120-50 170-130 176" fill="none" stroke="#f2a21b" stroke-width="28" stroke-linecap="round"/>
<path d="M330 380h60v70h-60Z" fill="#f2a21b"/><rect x="246" y="440" width="228" height="66" rx="18" fill="#0d6fd8"/><rect x="300" y="462" width="120" height="20" rx="10" fill="#7cc0ff"/>
<path d="M214 108h292c0 170-30 286-146 286S214 278 214 108Z" fill="url(#gold)"/><rect x="198" y="88" width="324" height="42" rx="21" fill="#ffe29a"/><path d="M250 160c4 70 16 120 42 156" fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" opacity=".6"/>${face(360, 232, 150)}`

/** A button of the start or the victory picture. It fills its place, whose colour shows when the picture can't be had. */
export const button = (words, icon) => `<rect width="400" height="132" rx="66" fill="#c44f10"/><rect width="400" height="120" rx="60" fill="#ff8a3d"/><rect x="18" y="10" width="364" height="44" rx="22" fill="#fff" opacity=".18"/>${icon}${text(words, 236, 80, 60, '#fff')}`

/**
 * Placed for `button`: its middle height of 60 is that of the bright face, which is 120 high, and
 * it stays left of the words.
 */
export const playIcon = '<path d="M86 36v48l40-24Z" fill="#fff" stroke="#fff" stroke-width="10" stroke-linejoin="round"/>'
export const againIcon = '<path d="M72 38a23 23 0 1 0 23 23" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round"/><path d="M73 26v24l18-12Z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>'
/**
 * Unlike the other two icons, this one brings its own background and fills a picture of 80 by 80.
 */
export const exitIcon = '<rect x="2" y="2" width="76" height="76" rx="24" fill="#fff"/><path d="M46 22H26v36h20M38 40h26M55 30l10 10-10 10" fill="none" stroke="#0d6fd8" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>'

/**
 * Takes levels 1 to 4, for which there are numerals: level 3 reads 第三关. The current level has
 * white words on blue, the others blue words on white.
 */
export function tab(level, isCurrent) {
  const [fill, color] = isCurrent ? ['#0d6fd8', '#fff'] : ['#fff', '#0a57ab']
  return `<rect width="240" height="84" rx="42" fill="${fill}"/>${text(`第${'一二三四'[level - 1]}关`, 120, 58, 50, color)}`
}
