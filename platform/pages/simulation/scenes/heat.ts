/*
 * Animates topics about heat and matter, with temperature shown as particle motion, colour or
 * both. Each draw method derives its frame from the time and its slider values alone. Processes
 * with an end, such as mixing, melting and dissolving, take the time modulo a cycle and so start
 * again by themselves. Moving gas is left to gas, which receives a speed and a box, so a scene
 * changes the gas by changing those two.
 */
import { chance, colours as c, gas, range, type Scene } from '../Pen.ts'

/**
 * Goes from blue at hue 215 through violet to red at 365, which CSS wraps to 5. A share of 0.5
 * gives 290, and shares outside 0 to 1 are clamped to the end colours.
 */
const warmth = (share: number) => `hsl(${Math.round(215 + 150 * Math.min(1, Math.max(0, share)))} 80% 58%)`

/** Of ice that is heated, by the energy spent on it: it stays at 0 ℃ while it melts. */
const iceTemperature = (energy: number) => (energy < 3 ? -30 + energy * 10 : energy < 6 ? 0 : (energy - 6) * 12)

export const heat: Record<string, Scene> = {
  'states-of-matter': {
    sliders: [['温度', -50, 150, -10, '℃']],
    draw(pen, time, degrees) {
      pen.ground('#f3f9ff')
      pen.beaker(170, 40, 300, 260, 0, c.water)
      // The limits belong to the warmer state: exactly 0 counts as liquid and exactly 100 as gas.
      const state = degrees < 0 ? '固态' : degrees < 100 ? '液态' : '气态'
      if (state === '气态') gas(pen, time, 60, 60 + degrees, [174, 44, 292, 252], () => c.red, 8)
      else {
        // A solid trembles more as it warms, from 1 at −50 ℃ to about 2.3 at −10 ℃. The jump to 9
        // in the liquid breaks up the visible lattice.
        const shake = state === '固态' ? 1 + (degrees + 50) / 30 : 9
        for (const index of range(96)) {
          const [x, y] = [186 + (index % 16) * 18, 288 - Math.floor(index / 16) * 18]
          // Multiplying the index into the phase keeps neighbours out of step. The limit of 290
          // stops strong shaking from pushing discs through the bottom of the beaker.
          pen.disc(x + Math.sin(time * 9 + index * 2.1) * shake, Math.min(290, y + Math.cos(time * 8 + index * 1.7) * shake), 8, state === '固态' ? c.blue : c.green)
        }
      }
      pen.write(`${degrees} ℃：${state}`, 320, 336)
    },
  },
  'gas-properties': {
    sliders: [['温度', 200, 600, 300, 'K'], ['体积', 2, 6, 4, 'L']],
    draw(pen, time, kelvin, volume) {
      pen.ground('#f3f9ff')
      const w = volume * 72
      pen.line([[480, 70], [70, 70], [70, 290], [480, 290]], c.ink, 5)
      pen.box(70 + w, 74, 18, 212, c.grey)
      pen.box(88 + w, 170, 110, 18, c.grey)
      // The box ends just short of the piston at 70 + w, so the gas follows the volume.
      gas(pen, time, 46, kelvin * 0.45, [73, 73, w - 4, 214], () => warmth((kelvin - 200) / 400), 7)
      // Pressure is proportional to temperature over volume: 300 K in 4 L shows 101 kPa, and
      // halving the volume doubles it.
      pen.write(`压强 ${(kelvin / volume * 1.35).toFixed(0)} kPa`, 320, 332)
    },
  },
  diffusion: {
    sliders: [['温度', 0, 100, 30, '℃']],
    draw(pen, time, degrees) {
      pen.ground('#f3f9ff')
      // Share of mixing within a cycle of 14. At 30 ℃ the factor is 1.1, so it is complete after
      // about 12.7; below 24 ℃ the cycle restarts before mixing is complete.
      const mixed = Math.min(1, (time % 14) / 14 * (0.6 + degrees / 60))
      const pace = 60 + degrees * 1.4
      // Each gas starts with half of the 380 wide box and ends with all of it. Red grows from the
      // left wall and blue from the right.
      const w = 190 + mixed * 190
      gas(pen, time, 36, pace, [130, 60, w, 230], () => c.red, 8)
      // The shifted time keeps blue from repeating the motion of red.
      gas(pen, time + 50, 36, pace, [510 - w, 60, w, 230], () => c.blue, 8)
      pen.line([[130, 60], [130, 290], [510, 290], [510, 60], [130, 60]], c.ink, 4)
      pen.write('温度越高，扩散越快', 320, 332)
    },
  },
  'heat-conduction': {
    sliders: [['左端温度', 0, 100, 90, '℃'], ['右端温度', 0, 100, 10, '℃']],
    draw(pen, time, left, right) {
      pen.ground('#f7fbff')
      const at = (index: number) => left + (right - left) * index / 39
      // The width of 12.5 overlaps the step of 12, which hides seams between the slices.
      for (const index of range(40)) pen.box(80 + index * 12, 130, 12.5, 70, warmth(at(index) / 100))
      for (const index of range(14)) {
        // Steps of 3 take the 14 particles from slice 0 to slice 39, so the end ones shake by
        // exactly the two slider temperatures.
        const degrees = at(index * 3)
        pen.disc(96 + index * 35 + Math.sin(time * 20 + index) * degrees / 16, 165 + Math.cos(time * 17 + index * 2) * degrees / 16, 8, c.white)
      }
      // The sign of the length turns the arrow towards the colder end. From 90 to 10 ℃ it runs
      // from 220 to 380; swapped, from 420 to 260.
      pen.arrow(left > right ? 220 : 420, 250, (left - right) * 2, 0, c.red, 8)
      pen.write(left === right ? '温度相同，没有热传递' : '热量从高温处传到低温处', 320, 318)
    },
  },
  'energy-forms': {
    sliders: [['阳光强度', 0, 100, 70, '%']],
    draw(pen, time, sun) {
      pen.ground('#dff0ff')
      pen.disc(80, 80, 26 + sun * 0.16, c.yellow)
      pen.shape([[200, 230], [300, 170], [340, 210], [240, 274]], '#2b4f8c')
      pen.line([[216, 232], [320, 190]], c.sky, 2)
      pen.line([[268, 224], [268, 300]], c.ink, 6)
      pen.line([[338, 212], [440, 212], [440, 180]], c.ink, 4)
      pen.lamp(440, 158, sun / 100)
      for (const index of range(sun / 12)) {
        // One progress value moves both the light and the charge in the wire, so they travel in
        // step.
        const t = (time * 0.5 + index / 8) % 1
        pen.disc(110 + t * 130, 100 + t * 100, 5, c.orange)
        pen.disc(340 + t * 100, 212, 5, c.red)
      }
      pen.write('光能 → 电能 → 光能和内能', 340, 334)
    },
  },
  'melting-curve': {
    sliders: [['加热功率', 1, 5, 3]],
    draw(pen, time, power) {
      pen.ground('#f7fbff')
      const spent = ((time * power * 0.35) % 10)
      pen.line([[70, 30], [70, 290], [610, 290]], c.ink, 3)
      pen.line([[70, 190], [610, 190]], c.grey, 2, [7, 7])
      // A step of 5.2 per 0.1 of energy must match the 52 per unit used for the moving dot, or the
      // dot would leave the curve. Both take 3 per degree from the dashed 0 ℃ line at 190.
      pen.line(range(101).map((index): [number, number] => [70 + index * 5.2, 190 - iceTemperature(index / 10) * 3]), c.blue, 4)
      pen.disc(70 + spent * 52, 190 - iceTemperature(spent) * 3, 10, c.red)
      pen.write(`${iceTemperature(spent).toFixed(0)} ℃　${spent < 3 ? '冰吸热升温' : spent < 6 ? '熔化时温度不变' : '水吸热升温'}`, 340, 332)
    },
  },
  'heat-engine': {
    sliders: [['热端温度', 100, 600, 400, '℃'], ['冷端温度', 0, 90, 20, '℃']],
    draw(pen, time, hot, cold) {
      pen.ground('#f3f9ff')
      // Carnot's limit needs absolute temperatures, hence 273 on both. For 400 and 20 ℃, 1 − 293 /
      // 673 gives 56%. The slider ranges keep the hot side above the cold one, so the share stays
      // positive.
      const share = 1 - (cold + 273) / (hot + 273)
      const angle = time * share * 12
      // The piston and the crank pin share the same cosine and radius of 40, so the rod between
      // them keeps its horizontal reach while the gas box widens and narrows.
      const x = 250 + Math.cos(angle) * 40
      pen.box(40, 230, 90, 60, warmth(hot / 600), 8)
      pen.line([[380, 120], [130, 120], [130, 220], [380, 220]], c.ink, 5)
      gas(pen, time, 24, hot * 0.5, [133, 123, x - 133, 94], () => c.red, 6)
      pen.box(x, 123, 18, 94, c.grey)
      pen.line([[x + 18, 170], [480 + Math.cos(angle) * 40, 170 + Math.sin(angle) * 40]], c.ink, 7)
      pen.ring(480, 170, 62, c.blue, 10)
      pen.disc(480 + Math.cos(angle) * 40, 170 + Math.sin(angle) * 40, 9, c.orange)
      pen.write(`最高效率 ${Math.round(share * 100)}%`, 330, 330)
    },
  },
  density: {
    sliders: [['质量', 100, 2000, 600, 'g'], ['体积', 200, 1500, 800, 'cm³']],
    draw(pen, time, mass, volume) {
      pen.ground('#f3f9ff')
      pen.beaker(190, 80, 260, 230, 0.75, c.water)
      const density = mass / volume
      const size = Math.cbrt(volume) * 9
      // A floating cube has the fraction density below the water line at 138: at 0.75, a quarter
      // of its side stands above it. At a density of exactly 1 or more it rests on the bottom.
      const y = density < 1 ? 138 - size * (1 - density) + Math.sin(time * 2) * 3 : 308 - size
      pen.box(320 - size / 2, y, size, size, density < 1 ? c.orange : c.red, 6)
      pen.write(`${density.toFixed(2)} g/cm³，${density < 1 ? '比水轻，浮在水面' : '比水重，沉到水底'}`, 320, 50)
    },
  },
  dissolving: {
    sliders: [['搅拌速度', 0, 10, 3], ['糖', 10, 80, 40, 'g']],
    draw(pen, time, stir, sugar) {
      pen.ground('#f3f9ff')
      pen.beaker(190, 60, 260, 250, 0.8, '#cfeafb')
      const spread = Math.min(1, (time % 16) / 16 * (0.4 + stir * 0.3))
      for (const index of range(sugar)) {
        // A grain dissolves once the spread passes its own number from chance, so grains go one
        // after another and not all together.
        const dissolved = chance(index, 7) < spread
        const x = dissolved ? chance(index) : 0.3 + chance(index) * 0.4
        // Undissolved grains stay in a low heap in the middle of the beaker, while dissolved ones
        // spread over its full width and height.
        const y = dissolved ? chance(index, 2) : 0.9 + chance(index, 2) * 0.08
        pen.disc(204 + x * 232 + Math.sin(time * (1 + stir) + index) * (dissolved ? 7 : 0), 118 + y * 178, 6, dissolved ? c.orange : '#fff2dc')
      }
      pen.line([[320 + Math.sin(time * stir) * 60, 280], [352, 20]], c.grey, 8)
      pen.write('搅拌让糖更快溶解', 540, 180, 17)
    },
  },
}
