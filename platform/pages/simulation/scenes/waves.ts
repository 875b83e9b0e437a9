/*
 * Animates topics about sound, water waves, light and radiation. Draw methods compute each frame
 * from the time and the slider values, and lightColour gives both these scenes and the
 * photoelectric one their colour for a wavelength. Some scenes paint straight on pen.context for
 * ellipses, blending or transparency. Blending and transparency outlast the call that sets them,
 * so those scenes put them back before they go on or finish.
 */
import { chance, colours as c, range, type Scene } from '../Pen.ts'

/** The colour of light by its wavelength in nanometres. */
export function lightColour(wavelength: number): string {
  // Runs from violet at 400 nm to red at 690 nm, and wavelengths outside keep the colour of the
  // nearer end. 545 nm is halfway and gives hue 138, a green.
  return `hsl(${Math.round(275 - Math.min(1, Math.max(0, wavelength - 400) / 290) * 275)} 92% 52%)`
}

/**
 * Puts an opacity before the closing bracket, so it needs a colour in the space-separated form
 * that lightColour returns. A hex colour has no bracket and comes back unchanged.
 */
const fainter = (colour: string, opacity: number) => colour.replace(')', ` / ${opacity})`)

/** How much a hot body shines at a wavelength. */
const planck = (wavelength: number, kelvin: number) => 1 / (wavelength / 1000) ** 5 / (Math.exp(14_388_000 / wavelength / kelvin) - 1)

/**
 * Multiplying by it turns degrees into radians; dividing turns them back.
 */
const degrees = Math.PI / 180

export const waves: Record<string, Scene> = {
  'sound-waves': {
    sliders: [['频率', 1, 5, 2], ['响度', 2, 12, 8]],
    draw(pen, time, frequency, loud) {
      pen.ground('#f1f7ff')
      // Frequency stands in both terms, so it shortens the waves without changing their speed of
      // 340 per unit of time. The loudspeaker uses the value at 0 and so moves with the air.
      const swing = (x: number) => Math.sin(x / 170 * frequency * 2 - time * frequency * 4) * loud
      pen.box(24, 110, 40, 120, c.ink, 8)
      pen.disc(62 + swing(0) * 0.6, 170, 36, c.orange)
      for (const index of range(540)) {
        const x = 110 + (index % 45) * 12
        // The shift is along x, the direction of travel, which bunches the dots into dense and
        // thin bands.
        pen.disc(x + swing(x) * 1.4 + chance(index) * 6, 80 + Math.floor(index / 45) * 16 + chance(index, 2) * 8, 2.6, c.blue)
      }
      pen.write('疏密相间的空气传播声音', 340, 318)
    },
  },
  'wave-on-a-string': {
    sliders: [['振幅', 10, 80, 60], ['频率', 0.5, 3, 1.2, 'Hz']],
    draw(pen, time, amplitude, frequency) {
      pen.ground('#eef6ff')
      for (const index of range(31)) {
        const x = 30 + index * 19
        // Each bead repeats the first one's motion x / 320 later. The caption's 3.2 is that same
        // speed at 100 units per metre, so 1.2 Hz gives 2.67 m.
        pen.disc(x, 180 - Math.sin(2 * Math.PI * frequency * (time - x / 320)) * amplitude, 9, index % 10 ? c.red : c.green)
      }
      pen.write(`波长 ${(3.2 / frequency).toFixed(2)} m`, 320, 330)
    },
  },
  'wave-interference': {
    sliders: [['波源间距', 30, 160, 100], ['波长', 18, 50, 30]],
    draw(pen, time, gap, length) {
      pen.ground('#dcecfb')
      for (const index of range(64 * 36)) {
        const [x, y] = [(index % 64) * 10, Math.floor(index / 64) * 10]
        // Adds the waves of both sources by their distance to this cell. The sum lies between −2
        // and 2, which the next line maps to an opacity from 0 to 1, with 0.5 for still water.
        const rise = [-1, 1].reduce((sum, side) => sum + Math.sin(Math.hypot(x - 30, y - 177 - side * gap / 2) / length * 2 * Math.PI - time * 5), 0)
        pen.box(x, y, 10, 10, `rgba(13, 111, 216, ${((rise + 2) / 4).toFixed(2)})`)
      }
      for (const side of [-1, 1]) pen.disc(30, 177 + side * gap / 2, 9, c.orange)
    },
  },
  reflection: {
    sliders: [['入射角', 0, 80, 40, '°']],
    draw(pen, time, angle) {
      pen.ground('#f1f7ff')
      const [x, y] = [Math.sin(angle * degrees) * 220, Math.cos(angle * degrees) * 220]
      pen.box(90, 286, 460, 16, c.sky)
      pen.line([[320, 286], [320, 50]], c.grey, 3, [8, 8])
      pen.arrow(320 - x, 286 - y, x, y, c.red, 6)
      pen.arrow(320, 286, x, -y, c.orange, 6)
      const t = (time * 0.6) % 2
      // As t goes from 0 to 2, the absolute value brings the dot down to the mirror at 1 and up
      // again on the other side.
      pen.disc(320 + (t - 1) * x, 286 - Math.abs(t - 1) * y, 8, c.yellow)
      pen.write(`反射角 = 入射角 = ${angle}°`, 320, 336)
    },
  },
  refraction: {
    sliders: [['入射角', 0, 80, 50, '°'], ['折射率', 1, 2.4, 1.33]],
    draw(pen, _time, angle, index) {
      pen.ground('#f7fbff')
      pen.box(0, 177, 640, 177, c.water)
      // Snell's law from air into the denser medium. At 50° and 1.33 it gives about 35°. An index
      // of at least 1 keeps the argument within what asin accepts.
      const inner = Math.asin(Math.sin(angle * degrees) / index)
      pen.line([[320, 20], [320, 340]], c.grey, 3, [8, 8])
      pen.arrow(320 - Math.sin(angle * degrees) * 200, 177 - Math.cos(angle * degrees) * 150, Math.sin(angle * degrees) * 200, Math.cos(angle * degrees) * 150, c.red, 6)
      pen.arrow(320, 177, Math.sin(inner) * 200, Math.cos(inner) * 150, c.orange, 6)
      pen.write(`折射角 ${(inner / degrees).toFixed(0)}°`, 510, 316)
    },
  },
  lens: {
    sliders: [['物距', 60, 260, 180], ['焦距', 40, 120, 80]],
    draw(pen, _time, distance, focus) {
      pen.ground('#f7fbff')
      pen.line([[20, 190], [620, 190]], c.grey, 2)
      pen.context.fillStyle = 'rgba(140, 196, 255, 0.7)'
      pen.context.beginPath()
      pen.context.ellipse(320, 190, 16, 110, 0, 0, 2 * Math.PI)
      pen.context.fill()
      for (const side of [-1, 1]) pen.disc(320 + side * focus, 190, 5, c.ink)
      // The thin lens equation: 180 and focus 80 give an image at 144. An object in the focus
      // would divide by zero, so a very distant image stands in. Inside the focus the result is
      // negative and lies on the object's side.
      const image = distance === focus ? 1e5 : 1 / (1 / focus - 1 / distance)
      // A negative size means upside down: at 180 and 144 it is −48, drawn downwards from the
      // axis.
      const size = -60 * image / distance
      pen.arrow(320 - distance, 190, 0, -60, c.green, 7)
      pen.line([[320 - distance, 130], [320, 130], [320 + image, 190 - size]], c.orange, 2)
      // This straight ray passes through the middle of the lens, and the bent one above meets it
      // at the tip of the image.
      pen.line([[320 - distance, 130], [320 + image, 190 - size]], c.orange, 2)
      pen.arrow(320 + image, 190, 0, -size, c.red, 7)
      pen.write(image > 0 ? `倒立、${image > distance ? '放大' : '缩小'}的实像` : '正立、放大的虚像', 320, 336)
    },
  },
  'color-vision': {
    sliders: [['红光', 0, 255, 255], ['绿光', 0, 255, 200], ['蓝光', 0, 255, 120]],
    draw(pen, _time, red, green, blue) {
      pen.ground('#10151f')
      // Adds the light of overlapping discs channel by channel, so full red and green make yellow.
      // It must be reset below, or the sample box would be added to the background too.
      pen.context.globalCompositeOperation = 'lighter'
      for (const [x, y, colour] of [[250, 130, `rgb(${red}, 0, 0)`], [350, 130, `rgb(0, ${green}, 0)`], [300, 216, `rgb(0, 0, ${blue})`]] as const) pen.disc(x, y, 96, colour)
      pen.context.globalCompositeOperation = 'source-over'
      pen.box(500, 110, 100, 100, `rgb(${red}, ${green}, ${blue})`, 12)
      pen.write('看到的颜色', 550, 240, 17, c.white)
    },
  },
  shadow: {
    sliders: [['灯的高度', 130, 250, 190], ['离灯的距离', 80, 260, 150]],
    draw(pen, _time, high, away) {
      pen.ground('#2c3a5a')
      pen.box(0, 300, 640, 54, '#8a97ad')
      // Similar triangles over a post 90 high: a lamp at 190 and 150 away casts 150 × 90 / 100 =
      // 135. The lowest lamp is at 130, so the divisor stays positive.
      const length = away * 90 / (high - 90)
      const x = 80 + away
      pen.shape([[80, 300 - high], [x, 210], [x + length, 300], [80, 300]], 'rgba(255, 226, 150, 0.35)')
      pen.shape([[x - 8, 302], [x + length, 302], [x + length, 318], [x - 8, 318]], '#3f4a60')
      pen.line([[80, 300], [80, 300 - high]], c.ink, 8)
      pen.disc(80, 300 - high, 17, c.yellow)
      pen.box(x - 8, 210, 16, 92, c.orange, 6)
      pen.write(`影长 ${(length / 60).toFixed(1)} m`, 480, 60, 21, c.white)
    },
  },
  'light-interference': {
    sliders: [['波长', 400, 690, 620, 'nm'], ['缝间距', 1, 5, 2]],
    draw(pen, _time, length, gap) {
      pen.ground('#10151f')
      const colour = lightColour(length)
      pen.box(60, 90, 10, 180, c.grey)
      for (const side of [-1, 1]) {
        pen.box(60, 176 + side * gap * 7, 10, 6, '#10151f')
        pen.shape([[70, 180 + side * gap * 7], [420, 30], [420, 324]], fainter(colour, 0.12))
      }
      for (const y of range(150)) {
        // Brightness is full in the middle row, 75, and repeats outwards. Wider slits draw the
        // fringes together and longer waves spread them: 620 nm and gap 2 put them about 75 apart
        // on the screen.
        pen.context.globalAlpha = Math.cos((y - 75) * gap / length * 26) ** 2
        pen.box(430, 27 + y * 2, 130, 2, colour)
      }
      // Without this reset the last row's opacity would carry over to whatever is drawn next.
      pen.context.globalAlpha = 1
    },
  },
  greenhouse: {
    sliders: [['二氧化碳', 200, 1000, 420, 'ppm']],
    draw(pen, time, carbon) {
      pen.ground('#cfe9ff')
      pen.disc(70, 56, 34, c.yellow)
      pen.box(0, 290, 640, 64, '#7cc576')
      for (const index of range(carbon / 18)) pen.disc(30 + chance(index) * 590, 110 + chance(index, 2) * 70, 6, '#7b8794')
      for (const index of range(7)) {
        const t = (time * 0.5 + index / 7) % 1
        // The more carbon dioxide, the more of the seven rays are turned back; the limit is 0.38
        // at 420 ppm.
        const held = chance(index, 5) < carbon / 1100
        pen.arrow(130 + index * 60, 90 + t * 190, 8, 26, c.orange, 4)
        // A held ray climbs for half its cycle, then turns near 150 and comes back down, while the
        // others go on up to 30.
        const y = held && t > 0.5 ? 150 + (t - 0.5) * 250 : 280 - t * 250
        pen.arrow(160 + index * 60, y, 0, held && t > 0.5 ? 24 : -24, c.red, 4)
      }
      // Each doubling adds 4.3 ℃ to the 15 ℃ at 420 ppm, so 840 ppm gives 19.3 ℃.
      pen.write(`地面平均气温约 ${(15 + 4.3 * Math.log2(carbon / 420)).toFixed(1)} ℃`, 320, 334)
    },
  },
  'blackbody-spectrum': {
    sliders: [['温度', 3000, 9000, 5800, 'K']],
    draw(pen, _time, kelvin) {
      pen.ground('#10151f')
      for (const index of range(60)) pen.box(160 + index * 3, 40, 3.5, 270, fainter(lightColour(400 + index * 5), 0.3))
      // Maps x to a wavelength so that 160 is 400 nm, in line with the coloured strips. Dividing
      // by the peak at 9000 K, near 322 nm, limits the curve to 260, and the power 0.4 lifts
      // cooler curves that would otherwise lie almost flat.
      const shine = (x: number) => 310 - 260 * (planck((x + 80) / 0.6, kelvin) / planck(322, 9000)) ** 0.4
      pen.line([[60, 30], [60, 310], [610, 310]], c.white, 2)
      pen.curve(66, 600, shine, c.yellow, 4)
      const warm = Math.min(1, Math.max(0, (kelvin - 3000) / 6000))
      pen.disc(540, 90, 34, `rgb(${Math.round(255 - warm * 60)}, ${Math.round(150 + warm * 70)}, ${Math.round(70 + warm * 185)})`)
      // Wien's law puts the peak at about 2,897,800 nm·K over the temperature, so 5800 K gives 500
      // nm.
      pen.write(`最亮处 ${Math.round(2_897_800 / kelvin)} nm`, 470, 160, 18, c.white)
    },
  },
}
