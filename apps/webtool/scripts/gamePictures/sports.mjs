/*
 * Draws ten sports as SVG fragments for cards of 320 by 180, which the start pictures and the card
 * files share. Each drawing is a string built once on loading, from a coloured ground and shapes
 * laid over it. SVG paints in the order of the text, so what comes later covers what came before;
 * moving a part within a string changes what lies in front. The list at the end fixes the order on
 * which file names and start pictures rely, so a new drawing in its midst would shift those after
 * it.
 */
import { round } from './paint.mjs'

const ink = '#1f3b5c'
const skin = '#ffd0a8'

/**
 * Covers the whole card, and therefore has to be the first part of a drawing.
 */
const ground = (fill) => `<rect width="320" height="180" fill="${fill}"/>`
/**
 * `points` continues the path right after its first M, so it may hold curves, relative steps or a
 * further M: '146 116L132 126M174 116L188 126' draws two separate strokes.
 */
const line = (points, color, width) => `<path d="M${points}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * Lies just below the balls, whose lowest point is 88 + 70 = 158.
 */
const shadow = '<ellipse cx="160" cy="164" rx="62" ry="7" fill="#0a57ab" opacity=".15"/>'

/**
 * Drawn lying level, then turned as a whole around the middle of the ball, so seams and laces keep
 * their places on it.
 */
const americanFootball = `${ground('#e3f5ec')}${shadow}<g transform="rotate(-24 160 88)"><path d="M60 88Q100 30 160 30T260 88Q220 146 160 146T60 88Z" fill="#b5622d"/>
<path d="M92 56Q106 88 92 120M228 56Q214 88 228 120" fill="none" stroke="#fff" stroke-width="11"/><path d="M124 70h72M136 60v20M152 60v20M168 60v20M184 60v20" stroke="#fff" stroke-width="6" stroke-linecap="round"/></g>`

/** Stitches across both seams, which bend towards the middle. */
const stitches = Array.from({ length: 8 }, (_, index) => {
  // The middle of each eighth of the seam, from 0.0625 to 0.9375, so no stitch sits on an end.
  const part = (index + 0.5) / 8
  // Follows the curves of the seams below: from 104 with the control point 134, a quadratic curve
  // moves by 2 · 30 · part · (1 - part), at most 15. Whoever changes those curves must change
  // this, too.
  const bend = 60 * part * (1 - part)
  const y = 46 + 84 * part
  // Each stitch is 14 wide with its middle on the seam. Its slope shrinks to nothing at half
  // height and is mirrored on the right seam. The first on the left is M100.5 46.9l14 8.8.
  return [104 + bend, 216 - bend].map((x, side) => `M${round(x - 7)} ${round(y - (part - 0.5) * (side ? 10 : -10))}l14 ${round((part - 0.5) * (side ? 20 : -20))}`).join('')
}).join('')
const baseball = `${ground('#e3f0ff')}${shadow}<circle cx="160" cy="88" r="70" fill="#fff" stroke="#c3ccd7" stroke-width="3"/>
<path d="M104 46Q134 88 104 130M216 46Q186 88 216 130" fill="none" stroke="#e0453a" stroke-width="4"/><path d="${stitches}" stroke="#e0453a" stroke-width="4" stroke-linecap="round"/>`

/**
 * The outline is drawn once more after the seams, to cover their ends.
 */
const basketball = `${ground('#fff1dc')}${shadow}<circle cx="160" cy="88" r="70" fill="#ff8f3a"/><path d="M160 18v140M90 88h140M111 38q42 50 0 100M209 38q-42 50 0 100" fill="none" stroke="#6b2c0a" stroke-width="5"/><circle cx="160" cy="88" r="70" fill="none" stroke="#6b2c0a" stroke-width="5"/>`

/**
 * The racket is drawn upright and turned by 38 degrees; the ball stays outside that group, so its
 * coordinates are those of the card.
 */
const tableTennis = `${ground('#e5f6f8')}${shadow}<g transform="rotate(38 150 84)"><rect x="138" y="122" width="24" height="56" rx="9" fill="#d99a55"/><path d="M150 10c40 0 58 28 58 58 0 34-26 62-58 62s-58-28-58-62c0-30 18-58 58-58Z" fill="#e0453a"/><path d="M104 106q46 34 92 0l-30 24h-32Z" fill="#f0bd7c"/></g><circle cx="256" cy="50" r="20" fill="#fff" stroke="#c3ccd7" stroke-width="3"/>`

/**
 * Gives a point around the centre of the ball, 160 88, as text for a path. The five directions lie
 * 72 degrees apart, the first straight up, and `turn` adds degrees clockwise: index 0 with radius
 * 25 is 160 63.
 */
const around = (index, radius, turn = 0) => {
  const angle = ((index * 72 - 90 + turn) * Math.PI) / 180
  return `${round(160 + radius * Math.cos(angle))} ${round(88 + radius * Math.sin(angle))}`
}
const five = [0, 1, 2, 3, 4]
/**
 * A pentagon in the middle, five spokes and five outer patches. The patches reach to radius 80 and
 * are cut at the edge of the ball, 70. The last stroke runs from 22 to 50 degrees, where the next
 * patch begins, since 72 - 22 = 50.
 */
const football = `${ground('#e6f6e4')}${shadow}<clipPath id="ball"><circle cx="160" cy="88" r="70"/></clipPath><circle cx="160" cy="88" r="70" fill="#fff"/><g clip-path="url(#ball)" fill="${ink}" stroke="${ink}" stroke-width="4" stroke-linejoin="round">
<path d="M${five.map((index) => around(index, 25)).join('L')}Z"/>${five.map((index) => `<path d="M${around(index, 25)}L${around(index, 50)}"/><path d="M${around(index, 50)}L${around(index, 58, 22)}L${around(index, 80, 16)}L${around(index, 80, -16)}L${around(index, 58, -22)}Z"/><path d="M${around(index, 58, 22)}L${around(index, 58, 50)}"/>`).join('')}</g><circle cx="160" cy="88" r="70" fill="none" stroke="${ink}" stroke-width="4"/>`

/**
 * The greyish arm and leg come first, and so lie behind the white body.
 */
const fencing = `${ground('#9fd0ff')}<rect y="150" width="320" height="30" fill="#5b9fe0"/><path d="M0 164h320" stroke="#fff" stroke-width="3" stroke-dasharray="18 12"/>
${line('142 62L112 72L98 44', '#dfe9f5', 14)}${line('132 104L104 132L70 152', '#dfe9f5', 18)}${line('62 153h16', ink, 10)}
${line('134 102L184 112L188 150', '#fff', 19)}${line('186 153h20', ink, 10)}${line('134 100L148 64', '#fff', 32)}${line('152 62L184 70L210 58', '#fff', 14)}
${line('216 55L302 38', '#5b6573', 3.5)}<circle cx="214" cy="56" r="9" fill="#ffc94d"/><circle cx="158" cy="32" r="19" fill="#fff"/><path d="M160 14a18 18 0 0 1 6 35c-8 0-10-6-10-17s0-18 4-18Z" fill="${ink}"/>`

/**
 * The smaller disc sits on the inner side, towards the middle of the card: for 48 it spans 60 to
 * 72, for 272 it spans 248 to 260.
 */
const weights = (x) => `<rect x="${x - 10}" y="2" width="20" height="56" rx="7" fill="#e0453a"/><rect x="${x + (x < 160 ? 12 : -24)}" y="12" width="12" height="36" rx="5" fill="#ffc94d"/>`
/**
 * The bar and its weights precede the arms, so that the hands lie over the bar.
 */
const weightlifting = `${ground('#efe9ff')}<rect y="156" width="320" height="24" fill="#c9bdf2"/>
${line('146 118L118 134L126 158', skin, 15)}${line('174 118L202 134L194 158', skin, 15)}${line('114 160h16M190 160h16', ink, 10)}${line('146 116L132 126M174 116L188 126', '#0d6fd8', 19)}
${line('30 30H290', '#5b6573', 7)}${weights(48)}${weights(272)}${line('144 80L112 66L108 32M176 80L208 66L212 32', skin, 13)}
${line('160 86V112', '#0d6fd8', 40)}<path d="M139 103h42" stroke="#ffc94d" stroke-width="8"/><circle cx="160" cy="52" r="19" fill="${skin}"/><path d="M141 50a19 19 0 0 1 38 0q-19-12-38 0Z" fill="${ink}"/><circle cx="153" cy="54" r="2.6" fill="${ink}"/><circle cx="167" cy="54" r="2.6" fill="${ink}"/><path d="M154 62q6 5 12 0" fill="none" stroke="${ink}" stroke-width="2.6" stroke-linecap="round"/>`

/**
 * The skier is drawn on level skis and turned with them by 18 degrees to follow the slope.
 */
const skiing = `${ground('#bfe2ff')}<path d="M0 96L60 40L104 84L150 52L230 112L320 70V180H0Z" fill="#e4f2ff"/><path d="M0 84Q150 112 320 172V180H0Z" fill="#fff"/><path d="M262 142l14-46 14 46ZM266 120l10-36 10 36Z" fill="#2fa37e"/>
<g transform="rotate(18 150 110)">${line('88 146H222q10 0 14-8', '#e0453a', 7)}${line('136 98L172 112L152 140', '#0a57ab', 17)}${line('146 142h16', ink, 11)}${line('136 96L164 66', '#ff8a3d', 28)}
${line('164 70L186 92L204 84', '#ff8a3d', 12)}${line('206 82L148 62L96 70', '#5b6573', 4)}<circle cx="178" cy="44" r="18" fill="${skin}"/><path d="M160 44a18 18 0 0 1 36-4Z" fill="#0d6fd8"/><rect x="178" y="38" width="21" height="10" rx="5" fill="${ink}"/></g>`

const surfing = `${ground('#d5efff')}<circle cx="268" cy="38" r="22" fill="#ffd75e"/><path d="M0 60Q70 14 120 66Q70 52 66 98Q130 150 320 128V180H0Z" fill="#3da5e8"/><path d="M0 60Q70 14 120 66Q64 34 0 84Z" fill="#fff" opacity=".85"/><path d="M0 152q40-14 80 0t80 0 80 0 80 0V180H0Z" fill="#1c7fc9"/>
<g transform="rotate(-8 180 130)"><path d="M96 138Q180 158 268 130Q190 124 96 138Z" fill="#ffc94d" stroke="#e09a1a" stroke-width="3"/>${line('176 96L150 110L148 134', skin, 14)}${line('182 96L210 108L216 130', skin, 14)}${line('176 94L160 106M182 94L198 103', '#e0453a', 18)}
${line('180 90L186 62', '#ff8a75', 27)}${line('182 60L150 62L128 48M190 60L222 62L244 46', skin, 11)}<circle cx="192" cy="32" r="17" fill="${skin}"/><path d="M176 36a17 17 0 0 1 30-14q-14 2-18 12Z" fill="#6b3a1a"/><circle cx="200" cy="34" r="2.6" fill="${ink}"/><path d="M195 42q5 2 8-2" fill="none" stroke="${ink}" stroke-width="2.6" stroke-linecap="round"/></g>`

/**
 * The crossing spokes and the rim share the centre at height 126. The frame of the bicycle ends at
 * the same points, 100 and 218, so wheels and frame must move together.
 */
const wheel = (x) => `<circle cx="${x}" cy="126" r="33" fill="none" stroke="${ink}" stroke-width="6"/><path d="M${x - 30} 126h60M${x} 96v60M${x - 21} 105l42 42M${x - 21} 147l42-42" stroke="#8794a8" stroke-width="2"/>`
/**
 * The darker leg is drawn before the frame and the lighter one after it, which puts the bicycle
 * between the legs.
 */
const cycling = `${ground('#dff4e4')}<path d="M0 118Q60 76 130 112T320 96V180H0Z" fill="#bfe6c9"/><rect y="158" width="320" height="22" fill="#8794a8"/>${wheel(100)}${wheel(218)}
${line('134 66L158 96L138 126', '#0a57ab', 13)}${line('100 126L150 126L194 80L126 82L150 126M126 82L100 126M190 70L218 126M118 72h20', '#e0453a', 6)}${line('132 68L170 92L158 136', '#0d6fd8', 15)}${line('154 140h18', ink, 9)}
${line('134 62L172 40', '#ffc94d', 27)}${line('172 42L184 66L204 68', skin, 11)}${line('190 70L208 66', ink, 6)}<circle cx="192" cy="26" r="17" fill="${skin}"/><path d="M172 24a20 18 0 0 1 40-4q-20 2-40 4Z" fill="#ff7a62"/><circle cx="201" cy="30" r="2.6" fill="${ink}"/><path d="M196 37q5 2 8-2" fill="none" stroke="${ink}" stroke-width="2.6" stroke-linecap="round"/>`

/** Five balls and five sports, in the order of their cards. */
export const sportsOptions = [americanFootball, baseball, basketball, tableTennis, football, fencing, weightlifting, skiing, surfing, cycling]
