/*
 * Draws the animated pictures for topics in electricity, magnetism and atomic physics, each paired
 * with the sliders that steer it. A draw method works its whole picture out afresh from the time
 * and the slider values, so no scene carries positions over from one frame to the next. Circuit
 * scenes turn voltage into a current and hand it to loop, which animates the electrons; the magnet
 * and the charges pass signed points to field, which draws the arrows. Shapes painted later cover
 * earlier ones, so wires and arrows come before the batteries, magnets and charges that lie over
 * them.
 */
import { chance, colours as c, type Pen, range, type Scene } from '../Pen.ts'
import { lightColour } from './waves.ts'

/**
 * Position on the canvas, then a signed strength. Field weighs its arrows by the size of the
 * strength, while charged looks at the sign alone.
 */
type Charge = [x: number, y: number, charge: number]

/** A battery in a loop, with electrons that run as fast as the current is strong. */
function loop(pen: Pen, time: number, current: number, [x, y, w, h] = [90, 70, 460, 210]): void {
  pen.line([[x, y], [x + w, y], [x + w, y + h], [x, y + h], [x, y]], c.ink, 5)
  const around = 2 * (w + h)
  // Spaces 26 electrons evenly along the wire and moves them all by the same distance, wrapped at
  // the full length. The default loop is 1340 long, so they sit about 51.5 apart. Speed is 60 per
  // ampere and stops growing at 260, reached near 4.3 A.
  for (const index of range(26)) {
    const way = (index / 26 * around + time * Math.min(260, current * 60)) % around
    // Turns distance along the wire into a point, going clockwise from the top left: top, right,
    // bottom, left. In the default loop, electron 13 at time 0 has gone 670, which is w + h, so
    // the third branch puts it at the bottom right corner, (550, 280).
    if (way < w) pen.disc(x + way, y, 5, c.blue)
    else if (way < w + h) pen.disc(x + w, y + way - w, 5, c.blue)
    else if (way < 2 * w + h) pen.disc(x + 2 * w + h - way, y + h, 5, c.blue)
    else pen.disc(x, y + around - way, 5, c.blue)
  }
  // Painted after the electrons, so they seem to pass through the battery. They run leftwards
  // along this side, entering at the plus end on the right and leaving at the other, as electrons
  // do in a real circuit.
  pen.box(x + w / 2 - 50, y + h - 20, 80, 40, c.green, 5)
  pen.box(x + w / 2 + 30, y + h - 9, 8, 18, c.ink)
  pen.write('+', x + w / 2 + 14, y + h + 8, 24, c.white)
}

/** Field arrows of charges; magnets have the same field, with poles for charges. */
function field(pen: Pen, charges: Charge[], colour: string): void {
  for (const index of range(16 * 9)) {
    const [x, y] = [20 + (index % 16) * 40, 20 + Math.floor(index / 16) * 39]
    let [fx, fy] = [0, 0]
    for (const [cx, cy, charge] of charges) {
      // Cubing the distance gives an inverse-square field, because the offset in the next lines
      // still holds one factor of distance. A charge of 2 at offset (3, 4) adds (6/125, 8/125),
      // which has size 0.08, or 2/25.
      const away = Math.hypot(x - cx, y - cy) ** 3
      fx += charge * (x - cx) / away
      fy += charge * (y - cy) / away
    }
    const size = Math.hypot(fx, fy)
    // Dividing by size makes each arrow 22 long and centred on its grid point, so arrows show
    // direction and not strength. The test size > 0 avoids dividing by zero where contributions
    // cancel, and it also fails for the NaN of a point exactly on a charge. Points within 30 of a
    // charge are left out to keep arrows off its disc of radius 24.
    if (size > 0 && charges.every(([cx, cy]) => Math.hypot(x - cx, y - cy) > 30)) pen.arrow(x - fx / size * 11, y - fy / size * 11, fx / size * 22, fy / size * 22, colour, 3)
  }
}

const charged = (pen: Pen, [x, y, charge]: Charge) => {
  pen.disc(x, y, 24, charge > 0 ? c.red : charge < 0 ? c.blue : c.grey)
  pen.write(charge > 0 ? '+' : charge < 0 ? '−' : '0', x, y + 9, 26, c.white)
}

/**
 * A slider lists its label, lowest value, highest value, starting value and sometimes a unit. Draw
 * receives the values after pen and time in the order of the sliders, so reordering one list means
 * reordering the other.
 */
export const electricity: Record<string, Scene> = {
  'series-circuit': {
    sliders: [['电压', 1, 9, 6, 'V'], ['灯泡个数', 1, 4, 2]],
    draw(pen, time, volt, lamps) {
      pen.ground('#f7fbff')
      // Lamps in series add up at 2 Ω each: 6 V over two lamps gives 6 / 2 / 2 = 1.5 A.
      const current = volt / lamps / 2
      loop(pen, time, current)
      // Dividing by lamps + 1 leaves equal gaps at both ends, so two lamps sit at about 243 and
      // 397. The 90, 460 and 70 repeat loop's default rectangle and must change with it.
      for (const index of range(lamps)) pen.lamp(90 + 460 * (index + 1) / (lamps + 1), 70, current / 3.2)
      pen.write(`电流处处相等：${current.toFixed(2)} A`, 320, 180)
    },
  },
  'parallel-circuit': {
    sliders: [['电压', 1, 9, 6, 'V'], ['灯泡个数', 1, 3, 2]],
    draw(pen, time, volt, lamps) {
      pen.ground('#f7fbff')
      // Each branch has 4 Ω across the full voltage, so the main wire carries the sum: 6 V and two
      // lamps give 1.5 A per lamp and 3 A in the loop.
      loop(pen, time, volt * lamps / 4, [90, 40, 460, 260])
      for (const index of range(lamps)) {
        const x = 90 + 460 * (index + 1) / (lamps + 1)
        // The middle one of three branches falls at x = 320, above the battery, whose top edge is
        // at 280. Ending at 270 keeps that wire from being drawn across it.
        pen.line([[x, 40], [x, index === 1 && lamps === 3 ? 270 : 300]], c.ink, 5)
        // Brightness follows the voltage alone, so adding lamps does not dim the others.
        pen.lamp(x, 130, volt / 9)
      }
      pen.write(`每个灯 ${(volt / 4).toFixed(2)} A，干路 ${(volt * lamps / 4).toFixed(2)} A`, 320, 220)
    },
  },
  'ohms-law': {
    sliders: [['电压', 1, 9, 4.5, 'V'], ['电阻', 10, 100, 50, 'Ω']],
    draw(pen, time, volt, ohm) {
      pen.ground('#f7fbff')
      const current = volt / ohm
      // Currents here are at most 0.9 A, too slow to see in loop, hence the factor 12. At 4.5 V
      // and 50 Ω the current is 0.09 A, and loop receives 1.08.
      loop(pen, time, current * 12, [60, 130, 520, 170])
      pen.box(270, 110, 100, 40, c.orange, 6)
      // The letter grows with the current, from 24 up to 90. A current of 0.09 A gives 37.5, and
      // growth ends at 0.44 A.
      pen.write('I', 200, 92, 24 + Math.min(66, current * 150), c.blue)
      pen.write('=', 262, 80, 34)
      pen.write('U / R', 370, 80, 34)
      pen.write(`${(current * 1000).toFixed(0)} mA`, 320, 226, 26)
    },
  },
  'resistance-in-a-wire': {
    sliders: [['长度', 1, 10, 5, 'm'], ['横截面积', 0.5, 5, 2, 'mm²'], ['电阻率', 0.02, 1.1, 0.5]],
    draw(pen, time, length, area, resistivity) {
      pen.ground('#f7fbff')
      const [w, h] = [length * 48, 20 + area * 22]
      pen.box(320 - w / 2, 180 - h / 2, w, h, c.orange, h / 2)
      // More resistivity means more obstacles, about 35 at 0.5. Their places depend on the index
      // and not on the time, and the insets of 14 and 10 hold them back from the edges of the
      // wire.
      for (const index of range(resistivity * 70)) pen.disc(320 - w / 2 + 14 + chance(index) * (w - 28), 180 - h / 2 + 10 + chance(index, 2) * (h - 20), 4, c.ink)
      // Electrons drift more slowly as resistivity rises, 60 per unit of time at 0.5, and wrap
      // round at the wire's width.
      for (const index of range(8)) pen.disc(320 - w / 2 + (index / 8 * w + time * 30 / resistivity) % w, 180 + (chance(index, 3) - 0.5) * (h - 14), 5, c.blue)
      // Metres over mm² need no conversion when resistivity is in Ω·mm²/m: 0.5 × 5 / 2 = 1.25 Ω.
      pen.write(`R = ρL / S = ${(resistivity * length / area).toFixed(2)} Ω`, 320, 330, 22)
    },
  },
  magnet: {
    sliders: [['磁铁方向', 0, 360, 0, '°']],
    draw(pen, _time, turn) {
      pen.ground('#f7fbff')
      // Offset of the north pole from the centre (320, 177); the south pole uses its negative.
      // Since y grows downwards, a larger angle turns the magnet clockwise.
      const [x, y] = [Math.cos(turn * Math.PI / 180) * 62, Math.sin(turn * Math.PI / 180) * 62]
      field(pen, [[320 + x, 177 + y, 1], [320 - x, 177 - y, -1]], '#7b8da5')
      pen.line([[320, 177], [320 + x, 177 + y]], c.red, 40)
      pen.line([[320, 177], [320 - x, 177 - y]], c.blue, 40)
      pen.write('N', 320 + x, 186 + y, 24, c.white)
      pen.write('S', 320 - x, 186 - y, 24, c.white)
    },
  },
  electromagnet: {
    sliders: [['电流', 0, 5, 2, 'A'], ['线圈匝数', 5, 30, 15]],
    draw(pen, time, current, turns) {
      pen.ground('#f7fbff')
      pen.box(290, 40, 60, 150, c.grey, 6)
      for (const index of range(turns)) pen.line([[282, 50 + index * 130 / turns], [358, 54 + index * 130 / turns]], c.orange, 4)
      // The pull follows current times turns: 2 A and 15 turns lift round(30 / 9) = 3 clips. The
      // greatest result is 17, so at least one of the 18 stays on the floor.
      const clips = Math.round(current * turns / 9)
      for (const index of range(18)) {
        const held = index < clips
        // Held clips hang in rows of five under the core, so index 7 lands in the second row at x
        // = 320. The rest lie scattered along the floor.
        const x = held ? 274 + (index % 5) * 23 : 60 + chance(index) * 520
        const y = held ? 204 + Math.floor(index / 5) * 26 + Math.sin(time * 3 + index) * 2 : 318
        pen.line([[x, y], [x + 16, y], [x + 16, y + 9], [x + 2, y + 9]], c.ink, 3)
      }
      pen.write(`吸起 ${clips} 个回形针`, 510, 90)
    },
  },
  'static-electricity': {
    sliders: [['摩擦次数', 0, 10, 5]],
    draw(pen, time, rubs) {
      pen.ground('#f3f9ff')
      pen.box(30, 60, 150, 240, c.green, 20)
      // Each rub brings the balloon 25 closer. At ten rubs its left edge swings to 186 at the
      // nearest, just clear of the jumper's edge at 180.
      const x = 500 - rubs * 25 + Math.sin(time * 2) * 6
      pen.line([[x, 190], [x + 20, 330]], c.grey, 3)
      pen.disc(x, 140, 58, c.orange)
      for (const index of range(10)) {
        pen.write('+', 60 + (index % 3) * 45, 100 + Math.floor(index / 3) * 52, 22, c.white)
        if (index < rubs) pen.write('−', x - 30 + (index % 4) * 20, 118 + Math.floor(index / 4) * 24, 24, c.blue)
      }
      pen.write(rubs ? '气球带负电，被毛衣吸引' : '先在毛衣上摩擦气球', 420, 300)
    },
  },
  generator: {
    sliders: [['转速', 0, 5, 2, 'r/s'], ['磁场强度', 1, 5, 3]],
    draw(pen, time, speed, strength) {
      pen.ground('#f7fbff')
      // Both faster turning and a stronger magnet raise the peak, and speed also shortens the
      // period. Speed 2 and strength 3 give a peak of 6; speed 0 gives a flat line.
      const wave = (at: number) => Math.sin(at * speed * 4) * speed * strength
      pen.box(50, 90, 56, 130, c.red, 6)
      pen.box(264, 90, 56, 130, c.blue, 6)
      const w = Math.cos(time * speed * 4) * 60
      pen.line([[185 - w, 110], [185 + w, 110], [185 + w, 200], [185 - w, 200], [185 - w, 110]], c.orange, 6)
      pen.lamp(420, 100, Math.abs(wave(time)) / 20)
      // The right end of the curve is the present and each 90 to the left is one unit of time
      // earlier, so the trace scrolls left and its right end agrees with the lamp.
      pen.curve(360, 610, (x) => 240 - wave(time - (610 - x) / 90) * 2.6, c.green, 4)
      pen.write('转动越快，感应电流越大', 320, 334)
    },
  },
  'electric-charges': {
    sliders: [['左边电荷', -3, 3, 2], ['右边电荷', -3, 3, -2]],
    draw(pen, _time, left, right) {
      pen.ground('#f7fbff')
      const charges: Charge[] = [[220, 177, left], [420, 177, right]]
      // With both charges at zero, field would add up 144 points and draw no arrow.
      if (left || right) field(pen, charges, '#9a7bd0')
      for (const charge of charges) charged(pen, charge)
    },
  },
  capacitor: {
    sliders: [['电压', 0, 12, 6, 'V'], ['极板间距', 1, 6, 3, 'mm']],
    draw(pen, _time, volt, gap) {
      pen.ground('#f7fbff')
      const half = gap * 18
      pen.box(160, 170 - half - 12, 320, 12, c.red)
      pen.box(160, 170 + half, 320, 12, c.blue)
      const charge = volt / gap
      // The number of charges follows voltage over gap: 6 V and 3 mm give 2 × 3 + 1 = 7. The limit
      // of 14 puts the last at x = 458, inside the plate that ends at 480.
      for (const index of range(Math.min(14, charge * 3 + 1))) {
        const x = 172 + index * 22
        if (volt) pen.arrow(x, 172 - half, 0, 2 * half - 4, c.violet, 3)
        pen.write('+', x, 152 - half, 18, c.red)
        pen.write('−', x, 200 + half, 18, c.blue)
      }
      pen.write(`电荷量 ${(charge * 8.85).toFixed(1)} pC`, 320, 340)
    },
  },
  'coulombs-law': {
    sliders: [['电荷 q₁', -5, 5, 3, 'μC'], ['电荷 q₂', -5, 5, 2, 'μC'], ['距离', 2, 9, 5, 'cm']],
    draw(pen, _time, q1, q2, distance) {
      pen.ground('#f7fbff')
      const [left, right] = [320 - distance * 20, 320 + distance * 20]
      const force = q1 * q2 / distance ** 2
      // A positive product means repulsion, so the sign makes the arrows point apart or together.
      // The base of 40 keeps weak forces visible and 130 caps strong ones: 3 and 2 μC at 5 cm give
      // 0.24, hence a length of 56.8.
      const size = Math.sign(force) * Math.min(130, 40 + Math.abs(force) * 70)
      if (force) {
        pen.arrow(left, 177, -size, 0, c.green, 8)
        pen.arrow(right, 177, size, 0, c.green, 8)
      }
      charged(pen, [left, 177, q1])
      charged(pen, [right, 177, q2])
      // For microcoulombs and centimetres, Coulomb's constant of about 9×10⁹ scales to 90, so 0.24
      // reads as 21.6 N.
      pen.write(`F = ${(Math.abs(force) * 90).toFixed(1)} N　${force > 0 ? '相互排斥' : force < 0 ? '相互吸引' : ''}`, 320, 60, 22)
    },
  },
  'faradays-law': {
    sliders: [['磁铁速度', 0, 5, 2], ['线圈匝数', 1, 6, 3]],
    draw(pen, time, speed, turns) {
      pen.ground('#f7fbff')
      const x = 250 + Math.sin(time * speed) * 150
      // The cosine follows the magnet's velocity, so the sign flips when it turns back. The
      // exponential is 1 at x = 330, near the coils, and fades on both sides. At time 0 with speed
      // 2 and 3 turns, x is 250 and the result is about 3.5.
      const voltage = Math.cos(time * speed) * speed * turns * Math.exp(-(((x - 330) / 110) ** 2))
      for (const index of range(turns)) {
        pen.context.strokeStyle = c.orange
        pen.context.lineWidth = 7
        // A new path for each turn keeps stroke from drawing the earlier ellipses again.
        pen.context.beginPath()
        pen.context.ellipse(310 + index * 14, 150, 15, 74, 0, 0, 2 * Math.PI)
        pen.context.stroke()
      }
      pen.box(x - 66, 128, 66, 42, c.blue)
      pen.box(x, 128, 66, 42, c.red)
      pen.ring(330, 300, 40, c.ink, 4)
      // The needle stands upright at zero and leans by voltage / 12 radians, to the side given by
      // the sign.
      pen.line([[330, 312], [330 + Math.sin(voltage / 12) * 34, 312 - Math.cos(voltage / 12) * 34]], c.red, 4)
      pen.lamp(500, 290, Math.abs(voltage) / 16)
    },
  },
  'hydrogen-atom': {
    sliders: [['能级 n', 1, 5, 2]],
    draw(pen, time, level) {
      pen.ground('#16233f')
      for (const n of [1, 2, 3, 4, 5]) pen.ring(230, 177, n * 32, n === level ? c.yellow : '#41577f', n === level ? 4 : 2)
      pen.disc(230, 177, 12, c.red)
      // Turning slows with the level while the radius grows with it, so the electron covers 160
      // per unit of time on each ring.
      pen.disc(230 + Math.cos(time * 5 / level) * level * 32, 177 + Math.sin(time * 5 / level) * level * 32, 9, c.sky)
      // Heights follow 1 − 1/n², so the lines crowd together towards the top: level 1 is at 320,
      // level 2 at 117.5 and level 5 near 61.
      for (const n of [1, 2, 3, 4, 5]) pen.line([[460, 320 - (1 - 1 / n ** 2) * 270], [590, 320 - (1 - 1 / n ** 2) * 270]], n === level ? c.yellow : '#8fa5cc', 3)
      pen.write(`E = ${(-13.6 / level ** 2).toFixed(2)} eV`, 525, 346, 18, c.white)
    },
  },
  'photoelectric-effect': {
    sliders: [['波长', 200, 700, 400, 'nm'], ['光强', 1, 10, 6]],
    draw(pen, time, length, strength) {
      pen.ground('#f3f5fa')
      // Photon energy in eV is about 1240 over the wavelength in nm, and 2.3 eV is spent on
      // leaving the metal. At 400 nm, 3.1 − 2.3 leaves 0.8 eV; beyond about 539 nm nothing is left
      // and no electrons are drawn.
      const energy = 1240 / length - 2.3
      pen.box(70, 80, 26, 200, c.grey, 4)
      pen.box(540, 80, 26, 200, c.grey, 4)
      for (const index of range(strength)) {
        const t = (time * 0.7 + index / strength) % 1
        pen.line([[330 - t * 230, 20 + index * 5 + t * 150], [350 - t * 230, 8 + index * 5 + t * 150]], lightColour(length), 7)
        // More light adds electrons, while only a shorter wavelength makes them faster.
        if (energy > 0) pen.disc(100 + ((t * (0.5 + energy)) % 1) * 430, 110 + index * 15, 7, c.blue)
      }
      pen.write(energy > 0 ? `电子动能 ${energy.toFixed(2)} eV` : '光子能量不够，没有电子逸出', 320, 330)
    },
  },
}
