/*
 * Holds the chemistry scenes, keyed by name, with the small drawing helpers they share for atoms,
 * nuclei, bubbles, flames and indicator colours. Each draw paints a ground and then the whole
 * picture from the time and slider values, so nothing carries over between frames. Processes that
 * fill or drip take the time modulo a period and so begin again by themselves. Sliders that choose
 * a substance give a number starting at 1, which picks a row of a table.
 */
import { chance, colours as c, gas, type Pen, range, type Scene } from '../Pen.ts'

/**
 * Slot 0 is a filler, so the proton count is the index: 6 gives C and 碳. Both tables end at 10,
 * the limit of the proton slider, and must grow with it.
 */
const elements = ['', 'H', 'He', 'Li', 'Be', 'B', 'C', 'N', 'O', 'F', 'Ne']
const names = ['', '氢', '氦', '锂', '铍', '硼', '碳', '氮', '氧', '氟', '氖']

const atom = (pen: Pen, x: number, y: number, symbol: string, radius = 26) => {
  const colour = { H: '#dfe7f0', O: c.red, C: '#4a5564', N: c.blue, Cl: c.green, Na: c.violet }[symbol] ?? c.orange
  pen.disc(x, y, radius, colour)
  // The letter is 0.85 of the radius high. PicturePen drops text of 23 or less, so in a still
  // picture a ball of radius 28 keeps its letter and one of 27 loses it.
  pen.write(symbol, x, y + radius * 0.3, radius * 0.85, symbol === 'H' ? c.ink : c.white)
}

function nucleus(pen: Pen, x: number, protons: number, neutrons: number): void {
  for (const index of range(protons + neutrons)) {
    // A spiral whose distance grows with the square root of the index, so the balls stay about
    // evenly packed however many there are.
    const [angle, away] = [index * 2.4, Math.sqrt(index) * 9]
    // Neutrons take the odd places while they last, and whatever lies beyond twice the protons.
    // With 6 protons and 8 neutrons, the odd places below 12 give six, and 12 and 13 the other
    // two.
    pen.disc(x + Math.cos(angle) * away, 177 + Math.sin(angle) * away, 9, index % 2 && index / 2 < neutrons || index >= 2 * protons ? '#9aa7b6' : c.red)
  }
}

function bubbles(pen: Pen, time: number, count: number, [x, y, w, h]: [number, number, number, number]): void {
  for (const index of range(count)) {
    // Each bubble has its own speed and starting phase, so they don't rise in rows. On reaching
    // the top, t falls back to 0 and the bubble starts again at the bottom.
    const t = (time * (0.3 + chance(index) * 0.3) + chance(index, 2)) % 1
    pen.ring(x + chance(index, 3) * w + Math.sin(time * 3 + index) * 3, y + h - t * h, 4 + chance(index, 4) * 4, c.blue, 2)
  }
}

/** Of 20 mL of acid, into which so much of an equally strong base has dripped. */
function phAfter(ml: number): number {
  // Both logarithms run off to infinity at 20 mL, so a narrow band around it is set to 7.
  if (Math.abs(ml - 20) < 0.3) return 7
  // What is left over is divided by the total volume. At 12 mL that is 8 / 32, giving pH 1.6; at
  // 30 mL it is 10 / 50, giving 12.3.
  return ml < 20 ? 1 - Math.log10((20 - ml) / (20 + ml)) : 13 + Math.log10((ml - 20) / (20 + ml))
}

/** Litmus and its relatives, from red over green to violet. */
const indicator = (ph: number) => `hsl(${Math.round(ph / 14 * 275)} 70% 56%)`

const flame = (pen: Pen, x: number, y: number, size: number, time: number) => {
  // The tip moves by 8% up and down while the base stays still. Size 0 collapses the flame to
  // nothing.
  const flicker = 1 + Math.sin(time * 11) * 0.08
  pen.shape([[x - size * 0.34, y], [x, y - size * 1.5 * flicker], [x + size * 0.34, y]], c.orange)
  pen.disc(x, y, size * 0.36, c.orange)
  pen.disc(x, y, size * 0.2, c.yellow)
}

export const chemistry: Record<string, Scene> = {
  'ph-scale': {
    sliders: [['pH', 0, 14, 4]],
    draw(pen, _time, ph) {
      pen.ground('#f7fbff')
      for (const index of range(15)) pen.box(40 + index * 37.4, 290, 37, 26, indicator(index))
      pen.shape([[58 + ph * 37.4, 286], [48 + ph * 37.4, 268], [68 + ph * 37.4, 268]], c.ink)
      pen.beaker(240, 60, 160, 180, 0.75, indicator(ph))
      pen.write(ph < 7 ? '酸性' : ph > 7 ? '碱性' : '中性', 320, 180, 26, c.white)
    },
  },
  'balancing-equations': {
    sliders: [['H₂ 的系数', 1, 4, 1], ['O₂ 的系数', 1, 4, 1], ['H₂O 的系数', 1, 4, 1]],
    draw(pen, _time, h2, o2, water) {
      pen.ground('#f7fbff')
      // Only the oxygen in a group of three is lowered, which bends water while O₂ stays level.
      const molecule = (x: number, y: number, symbols: string[]) => symbols.forEach((symbol, index) => atom(pen, x + index * 26, y + (symbol === 'O' && symbols.length === 3 ? 8 : 0), symbol, symbol === 'O' ? 18 : 14))
      for (const index of range(h2)) molecule(54, 60 + index * 48, ['H', 'H'])
      for (const index of range(o2)) molecule(176, 60 + index * 48, ['O', 'O'])
      for (const index of range(water)) molecule(400, 60 + index * 48, ['H', 'O', 'H'])
      pen.write('+', 138, 128, 30)
      pen.arrow(270, 120, 90, 0, c.ink, 6)
      // Any multiple passes, so both 2, 1, 2 and 4, 2, 4 count as balanced.
      const isBalanced = h2 === water && 2 * o2 === water
      pen.write(`H：${2 * h2} 和 ${2 * water}　O：${2 * o2} 和 ${water}　${isBalanced ? '✓ 配平了' : '还没有配平'}`, 320, 300, 21, isBalanced ? '#1f8a5f' : c.red)
    },
  },
  'build-an-atom': {
    sliders: [['质子', 1, 10, 6], ['中子', 0, 12, 6], ['电子', 0, 10, 6]],
    draw(pen, time, protons, neutrons, electrons) {
      pen.ground('#f7fbff')
      pen.ring(230, 177, 80, c.grey, 2)
      pen.ring(230, 177, 140, c.grey, 2)
      nucleus(pen, 230, protons, neutrons)
      for (const index of range(electrons)) {
        // The first two electrons sit opposite each other on the inner ring, and the rest take
        // eighths of the outer one. The slider's limit of 10 fills both exactly; an eleventh would
        // land on an occupied place.
        const [radius, count, place] = index < 2 ? [80, 2, index] : [140, 8, index - 2]
        const angle = place / count * 2 * Math.PI + time * 0.8
        pen.disc(230 + Math.cos(angle) * radius, 177 + Math.sin(angle) * radius, 8, c.blue)
      }
      const charge = protons - electrons
      pen.write(`${names[protons]} ${elements[protons]}`, 500, 130, 40)
      pen.write(`质量数 ${protons + neutrons}`, 500, 180)
      // A minus sign comes with the number itself, so only the plus is added.
      pen.write(charge ? `离子，带电 ${charge > 0 ? '+' : ''}${charge}` : '原子，不带电', 500, 214)
    },
  },
  isotopes: {
    sliders: [['中子', 5, 8, 6]],
    draw(pen, time, neutrons) {
      pen.ground('#f7fbff')
      nucleus(pen, 220, 6, neutrons)
      for (const index of range(6)) pen.disc(220 + Math.cos(time + index) * 120, 177 + Math.sin(time + index) * 120, 7, c.blue)
      // Only 6 and 7 neutrons have a figure; 5 and 8 fall through to the words for very little.
      const share = { 6: '98.9%', 7: '1.1%' }[neutrons] ?? '极少'
      pen.write(`碳-${6 + neutrons}`, 480, 150, 42)
      pen.write(`自然界中占 ${share}`, 480, 200)
    },
  },
  'build-a-molecule': {
    sliders: [['中心原子（碳、氮、氧）', 1, 3, 1], ['氢原子', 0, 4, 4]],
    draw(pen, time, centre, hydrogens) {
      pen.ground('#f7fbff')
      const [symbol, need, name] = ([['C', 4, '甲烷 CH₄'], ['N', 3, '氨 NH₃'], ['O', 2, '水 H₂O']] as const)[centre - 1]!
      for (const index of range(hydrogens)) {
        const angle = index / hydrogens * 2 * Math.PI + time * 0.3
        const [x, y] = [260 + Math.cos(angle) * 100, 177 + Math.sin(angle) * 100]
        pen.line([[260, 177], [x, y]], c.grey, 10)
        atom(pen, x, y, 'H', 28)
      }
      // The centre comes after the bonds and covers their inner ends.
      atom(pen, 260, 177, symbol, 48)
      pen.write(hydrogens === need ? name : hydrogens < need ? `还差 ${need - hydrogens} 个氢` : '氢太多了', 500, 186, 25, hydrogens === need ? '#1f8a5f' : c.red)
    },
  },
  concentration: {
    sliders: [['溶质', 0, 50, 20, 'g'], ['水', 50, 200, 100, 'g']],
    draw(pen, _time, solute, water) {
      pen.ground('#f7fbff')
      // 20 g in 100 g of water is 20 / 120, or 16.7%. The slider keeps water at 50 or more, so the
      // sum is never 0.
      const share = solute / (solute + water)
      // The level is measured against 250, the sum of both slider limits, so the beaker is full
      // only with both at their highest.
      pen.beaker(210, 60, 220, 240, (solute + water) / 250, `rgba(224, 86, 58, ${(0.08 + share * 2).toFixed(2)})`)
      pen.write(`质量分数 ${(share * 100).toFixed(1)}%`, 320, 336, 22)
    },
  },
  solubility: {
    sliders: [['温度', 0, 80, 40, '℃']],
    draw(pen, _time, degrees) {
      pen.ground('#f7fbff')
      const salts = [['硝酸钾', (t: number) => 13 + t * 0.45 + t * t * 0.0142, c.red], ['氯化钠', (t: number) => 35.7 + t * 0.03, c.blue]] as const
      pen.line([[80, 20], [80, 300], [600, 300]], c.ink, 3)
      for (const [name, solves, colour] of salts) {
        // The axis has 6 units to a degree and 1.9 to a gram. The marker below uses the same
        // scales and must change with them to stay on the curve. At 40 ℃ potassium nitrate comes
        // to 53.7 g, shown as 54.
        pen.curve(80, 560, (x) => 300 - solves((x - 80) / 6) * 1.9, colour, 4)
        pen.disc(80 + degrees * 6, 300 - solves(degrees) * 1.9, 9, colour)
        pen.write(`${name} ${solves(degrees).toFixed(0)} g`, 190, name === '硝酸钾' ? 50 : 80, 20, colour)
      }
      pen.write(`100 g 水，${degrees} ℃`, 340, 334)
    },
  },
  'reaction-rate': {
    sliders: [['温度', 10, 80, 40, '℃'], ['盐酸浓度', 1, 10, 5, '%']],
    draw(pen, time, degrees, strength) {
      pen.ground('#f7fbff')
      pen.beaker(210, 70, 220, 220, 0.8, '#d8effc')
      pen.box(280, 268, 80, 18, c.grey, 5)
      // Drives the bubbles alone: 40 ℃ and 5% give 10, so 20 bubbles. The sentence below has its
      // own formula without the acid's strength, 2 ** 3 = 8.0 at 40 ℃.
      const rate = 2 ** (degrees / 20) * strength / 2
      bubbles(pen, time * (0.7 + rate / 30), Math.min(70, rate * 2), [270, 120, 100, 150])
      pen.write(`反应速率是 10 ℃ 时的 ${2 ** ((degrees - 10) / 10) > 1 ? (2 ** ((degrees - 10) / 10)).toFixed(1) : 1} 倍`, 320, 334)
    },
  },
  electrolysis: {
    sliders: [['电压', 0, 12, 6, 'V']],
    draw(pen, time, volt) {
      pen.ground('#f7fbff')
      pen.beaker(170, 180, 300, 130, 0.85, c.water)
      // Up to 1.5 V nothing happens. At 6 V the gas grows 14.4 units a second, reaches 130 after
      // about 9 seconds and waits there until the 12-second round ends.
      const made = volt > 1.5 ? Math.min(130, (time % 12) * volt * 2.4) : 0
      for (const [x, share, name] of [[230, 1, '氢气'], [360, 0.5, '氧气']] as const) {
        pen.box(x, 40, 50, 220, c.water, 8)
        pen.box(x, 40, 50, 6 + made * share, c.white, 8)
        pen.line([[x, 260], [x, 40], [x + 50, 40], [x + 50, 260]], c.ink, 4)
        // The top of the bubbles' space sinks with the gas while its bottom stays at 250, so they
        // end near the water's surface.
        if (made) bubbles(pen, time, 12 * share, [x + 10, 60 + made * share, 30, 190 - made * share])
        pen.write(name, x + 25, 30, 17)
      }
      pen.write('体积比 2 : 1', 550, 150, 20)
    },
  },
  combustion: {
    sliders: [['氧气浓度', 0, 60, 21, '%'], ['温度', 20, 400, 300, '℃']],
    draw(pen, time, oxygen, degrees) {
      pen.ground('#f7fbff')
      const burns = oxygen >= 15 && degrees >= 240
      pen.box(290, 180, 60, 130, '#fff1d6', 6)
      pen.line([[320, 180], [320, 160]], c.ink, 4)
      if (burns) flame(pen, 320, 150, 22 + oxygen * 0.9, time)
      // Temperature is tested first, so when both conditions fail the message speaks of the
      // ignition point.
      pen.write(burns ? '燃烧：可燃物、氧气、温度都够了' : degrees < 240 ? '没有达到着火点' : '氧气不够', 320, 338)
    },
  },
  'metal-activity': {
    sliders: [['金属（镁、锌、铁、铜）', 1, 4, 2]],
    draw(pen, time, metal) {
      pen.ground('#f7fbff')
      // The rows must keep the order of the slider's label. The rate is the number of bubbles, and
      // its 0 for copper also selects the other sentence.
      const [name, rate, colour] = ([['镁', 60, '#c9d3de'], ['锌', 32, '#9fb0c0'], ['铁', 12, '#7d8894'], ['铜', 0, '#d08550']] as const)[metal - 1]!
      pen.beaker(220, 60, 200, 230, 0.82, '#dff0fb')
      pen.box(290, 230, 60, 56, colour, 5)
      bubbles(pen, time, rate, [270, 110, 100, 130])
      pen.write(rate ? `${name}置换出氢气` : '铜不与稀盐酸反应', 320, 334)
    },
  },
  neutralization: {
    sliders: [['滴入的氢氧化钠', 0, 40, 12, 'mL']],
    draw(pen, time, added) {
      pen.ground('#f7fbff')
      pen.line([[130, 10], [130, 90]], c.grey, 18)
      pen.disc(130, 100 + (time * 90) % 90, 6, c.blue)
      // The colour turns only above 20 mL; at exactly 20 the pH is 7 and the liquid is still pale.
      pen.beaker(60, 180, 140, 130, 0.35 + added / 90, added > 20 ? '#f7b4cf' : '#eaf4fb')
      pen.line([[270, 30], [270, 300], [610, 300]], c.ink, 3)
      pen.curve(270, 590, (x) => 300 - phAfter((x - 270) / 8) * 18, c.violet, 4)
      pen.disc(270 + added * 8, 300 - phAfter(added) * 18, 9, c.red)
      pen.write(`pH ${phAfter(added).toFixed(1)}`, 340, 60, 22)
    },
  },
  filtration: {
    sliders: [['泥沙', 5, 60, 30, 'g'], ['倾倒速度', 1, 5, 2]],
    draw(pen, time, sand, speed) {
      pen.ground('#f7fbff')
      pen.shape([[210, 60], [430, 60], [330, 190], [310, 190]], '#eadcc4')
      pen.line([[210, 60], [312, 190], [312, 230]], c.ink, 4)
      pen.line([[430, 60], [328, 190], [328, 230]], c.ink, 4)
      for (const index of range(sand * 1.5)) {
        const low = 110 + chance(index, 2) * 66
        // The spread narrows with depth, as the funnel does: up to 54 to each side at 110, but
        // under 10 near 176.
        pen.disc(320 + (chance(index) - 0.5) * (190 - low) * 1.35, low, 4, c.wood)
      }
      pen.disc(320, 230 + (time * speed * 40) % 50, 5, c.blue)
      pen.beaker(250, 230, 140, 90, ((time * speed) % 40) / 50, c.water)
      pen.write('泥沙留在滤纸上', 520, 140, 18)
    },
  },
  distillation: {
    sliders: [['加热温度', 20, 110, 100, '℃']],
    draw(pen, time, degrees) {
      pen.ground('#f7fbff')
      pen.disc(150, 210, 58, '#bfe0f5')
      pen.box(134, 90, 32, 80, '#e5f2fb')
      // A wide grey stroke under a narrower white one leaves a tube with walls 5 thick.
      pen.line([[150, 100], [210, 84], [430, 190]], c.grey, 22)
      pen.line([[150, 100], [210, 84], [430, 190]], c.white, 12)
      flame(pen, 150, 318, degrees / 4, time)
      const boils = degrees >= 100
      if (boils) {
        bubbles(pen, time, 16, [120, 170, 60, 80])
        for (const index of range(7)) {
          const t = (time * 0.35 + index / 7) % 1
          // Follows the falling part of the tube, from (210, 84) to (430, 190), so the two must be
          // changed together.
          pen.disc(210 + t * 220, 84 + t * 106, 5, c.blue)
        }
        pen.disc(430, 196 + (time * 50) % 50, 5, c.blue)
      }
      pen.beaker(390, 230, 90, 84, boils ? ((time * 3) % 40) / 50 : 0.05, c.water)
      pen.write(boils ? '水蒸气冷凝成蒸馏水' : '还没有沸腾', 510, 90, 18)
    },
  },
  'oxygen-collection': {
    sliders: [['加热', 0, 5, 3]],
    draw(pen, time, heating) {
      pen.ground('#f7fbff')
      pen.line([[50, 110], [200, 130]], c.grey, 44)
      pen.line([[54, 116], [110, 124]], c.violet, 20)
      flame(pen, 90, 210, heating * 11, time)
      pen.line([[210, 130], [270, 130], [270, 290], [410, 290], [410, 250]], c.ink, 6)
      pen.beaker(320, 180, 260, 140, 0.8, c.water)
      // At heating 3 the jar gains 15 units a second, is full after 10 seconds, and empties when
      // the 14-second round restarts. At 0 no gas is added.
      const full = Math.min(150, (time % 14) * heating * 5)
      pen.box(380, 70, 70, 180, c.water, 8)
      pen.box(380, 70, 70, 6 + full, c.white, 8)
      pen.line([[380, 250], [380, 70], [450, 70], [450, 250]], c.ink, 4)
      bubbles(pen, time, heating * 3, [396, 76 + full, 34, 170 - full])
      pen.write('氧气不易溶于水，用排水法收集', 330, 344, 17)
    },
  },
  'conservation-of-mass': {
    sliders: [['红磷', 1, 8, 4, 'g'], ['反应进度', 0, 100, 40, '%']],
    draw(pen, time, phosphorus, done) {
      pen.ground('#f7fbff')
      pen.disc(320, 160, 86, '#e7f3fc')
      pen.box(296, 40, 48, 50, c.wood, 6)
      if (done > 0 && done < 100) flame(pen, 320, 210, 26, time)
      gas(pen, time, done / 3, 30, [262, 104, 116, 90], () => '#cfd8e2', 9)
      pen.box(290, 220, 60 * (1 - done / 130), 8 + phosphorus, c.red, 4)
      pen.box(190, 262, 260, 44, c.blue, 8)
      // The progress is left out on purpose of the sum, so the reading stays at 259.2 g for 4 g
      // however far the reaction has run.
      pen.write(`${(250 + phosphorus * 2.29).toFixed(1)} g`, 320, 292, 24, c.white)
      pen.write('反应前后总质量不变', 320, 338)
    },
  },
  'molecule-shapes': {
    sliders: [['共用电子对', 2, 6, 4], ['转动', 0, 360, 30, '°']],
    draw(pen, _time, pairs, turn) {
      pen.ground('#f7fbff')
      const directions = ({
        2: [[1, 0, 0], [-1, 0, 0]],
        3: [[1, 0, 0], [-0.5, 0, 0.87], [-0.5, 0, -0.87]],
        4: [[0, -1, 0], [0.94, 0.33, 0], [-0.47, 0.33, 0.82], [-0.47, 0.33, -0.82]],
        5: [[0, -1, 0], [0, 1, 0], [1, 0, 0], [-0.5, 0, 0.87], [-0.5, 0, -0.87]],
        6: [[0, -1, 0], [0, 1, 0], [1, 0, 0], [-1, 0, 0], [0, 0, 1], [0, 0, -1]],
      } as Record<number, number[][]>)[pairs]!
      const angle = turn * Math.PI / 180
      // Turns each direction about the upright axis. A quarter of the depth is added to y, so
      // nearer balls sit lower, as if seen slightly from above.
      const balls = directions.map(([x = 0, y = 0, z = 0]) => ({ x: x * Math.cos(angle) - z * Math.sin(angle), y: y + 0.25 * (x * Math.sin(angle) + z * Math.cos(angle)), z: x * Math.sin(angle) + z * Math.cos(angle) }))
      // Farther balls are drawn first so that nearer ones cover them. The centre joins the sort at
      // depth 0, and is told apart below by its three zeros.
      for (const { x, y, z } of [...balls, { x: 0, y: 0, z: 0 }].sort((one, other) => one.z - other.z)) {
        if (x || y || z) pen.line([[280, 177], [280 + x * 115, 177 + y * 115]], c.grey, 9)
        pen.disc(280 + x * 115, 177 + y * 115, x || y || z ? 26 + z * 6 : 40, x || y || z ? c.sky : c.orange)
      }
      pen.write(({ 2: '直线形 180°', 3: '平面三角形 120°', 4: '正四面体 109.5°', 5: '三角双锥', 6: '正八面体 90°' } as Record<number, string>)[pairs]!, 520, 180, 20)
    },
  },
  'salt-crystal': {
    sliders: [['每行离子', 2, 8, 5]],
    draw(pen, time, count) {
      pen.ground('#f7fbff')
      const step = 230 / count
      // The back layer goes first, shifted right and up, so the front one covers it.
      for (const layer of [1, 0]) {
        for (const index of range(count ** 2)) {
          const [column, row] = [index % count, Math.floor(index / count)]
          // Adding the layer swaps the kinds between front and back, so neighbours differ in depth
          // as well as along rows and columns.
          const isSodium = (column + row + layer) % 2 === 0
          atom(pen, 190 + column * step + layer * 26, 70 + row * step - layer * 22 + Math.sin(time * 6 + index) * 1.2, isSodium ? 'Na' : 'Cl', step * (isSodium ? 0.32 : 0.46))
        }
      }
      pen.write('钠离子和氯离子交替排列', 320, 340)
    },
  },
  conductivity: {
    sliders: [['食盐', 0, 20, 8, 'g']],
    draw(pen, time, salt) {
      pen.ground('#f7fbff')
      pen.lamp(320, 60, salt / 18)
      pen.line([[300, 60], [240, 60], [240, 240]], c.ink, 5)
      pen.line([[340, 60], [400, 60], [400, 240]], c.ink, 5)
      pen.beaker(190, 150, 260, 150, 0.8, '#d8effc')
      for (const index of range(salt * 2)) {
        const isPositive = index % 2 === 0
        const way = (chance(index) * 130 + time * 22 * (isPositive ? 1 : -1)) % 130
        // Blue ions move left, and % keeps the minus sign, so 130 is added before a second
        // remainder: -90 becomes 40 and the ion comes back in on the right.
        pen.disc(254 + (way + 130) % 130, 194 + chance(index, 2) * 92, 8, isPositive ? c.red : c.blue)
      }
      pen.write(salt ? '离子在溶液中移动，形成电流' : '蒸馏水几乎不导电', 320, 338)
    },
  },
  'galvanic-cell': {
    sliders: [['负极（镁、锌、铁）', 1, 3, 2]],
    draw(pen, time, metal) {
      pen.ground('#f7fbff')
      const [name, volt] = ([['镁', 2.7], ['锌', 1.1], ['铁', 0.78]] as const)[metal - 1]!
      pen.line([[220, 160], [220, 50], [420, 50], [420, 160]], c.ink, 5)
      pen.beaker(160, 150, 320, 150, 0.8, '#cbe7f7')
      pen.box(200, 130, 40, 150, '#9fb0c0')
      pen.box(400, 130, 40, 150, '#d08550')
      // The voltage sets the speed, so magnesium at 2.7 V drives the electrons round faster than
      // iron at 0.78 V. The meter is drawn afterwards and hides those passing beneath it.
      for (const index of range(8)) pen.disc(220 + ((index / 8 + time * volt * 0.15) % 1) * 200, 50, 6, c.blue)
      pen.disc(320, 50, 32, c.white)
      pen.ring(320, 50, 32, c.ink)
      pen.write(`${volt} V`, 320, 57, 18)
      pen.write(`${name}失去电子，是负极；铜是正极`, 320, 338)
    },
  },
  equilibrium: {
    sliders: [['温度', 0, 100, 30, '℃']],
    draw(pen, time, degrees) {
      pen.ground('#f7fbff')
      const share = degrees / 100
      pen.box(170, 50, 300, 230, `rgba(176, 84, 34, ${(0.06 + share * 0.5).toFixed(2)})`, 12)
      // Each particle's number is fixed, so warming turns them brown one after another. At 30 ℃
      // those below 0.375 are brown, and at 100 ℃ those below 0.9.
      gas(pen, time, 40, 50 + degrees, [170, 50, 300, 230], (index) => (chance(index, 9) < 0.15 + share * 0.75 ? '#b0541f' : '#f0e3da'), 9)
      pen.ring(320, 165, 0, c.ink)
      pen.write('N₂O₄（无色） ⇌ 2NO₂（红棕色）', 320, 322)
    },
  },
  'rutherford-scattering': {
    sliders: [['瞄准偏差', -60, 60, 20]],
    draw(pen, time, offset) {
      pen.ground('#16233f')
      // The chosen offset comes last, so its line lies over the others.
      for (const beam of [-90, -60, -30, 30, 60, 90, offset]) {
        const path: [number, number][] = []
        let [x, y, vx, vy] = [-300, beam, 6, 0]
        for (let step = 0; step < 160 && Math.abs(x) < 330 && Math.abs(y) < 180; step++) {
          // Places are measured from the nucleus. Dividing by the cube and multiplying by x and y
          // gives a push that falls with the square of the distance. The floor of 8 keeps it
          // finite close to the centre.
          const push = 900 / Math.max(8, Math.hypot(x, y)) ** 3
          ;[vx, vy] = [vx + x * push, vy + y * push]
          ;[x, y] = [x + vx, y + vy]
          path.push([320 + x, 177 + y])
        }
        const isChosen = beam === offset
        pen.line(path, isChosen ? c.yellow : '#4d659a', isChosen ? 4 : 2)
        if (isChosen) pen.disc(...path[Math.floor(time * 30) % path.length]!, 8, c.red)
      }
      pen.disc(320, 177, 13, c.orange)
      pen.write('越靠近原子核，偏转越大', 320, 338, 18, c.white)
    },
  },
}
