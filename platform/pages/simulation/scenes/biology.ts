/*
 * Holds the biology scenes, keyed by name, each with its sliders and a draw function. A draw
 * covers the field with a ground colour and then works out the whole picture from the time and the
 * slider values, keeping nothing between frames. Later shapes cover earlier ones, so the order of
 * calls is the order of depth. Canvas y grows downwards, which is why the graphs subtract their
 * values from a base line.
 */
import { chance, colours as c, range, type Scene } from '../Pen.ts'

export const biology: Record<string, Scene> = {
  'natural-selection': {
    sliders: [['树干颜色（浅到深）', 0, 100, 80], ['代数', 0, 20, 8]],
    draw(pen, time, dark, generations) {
      const bark = 222 - dark * 1.5
      pen.ground(`rgb(${bark}, ${bark - 12}, ${bark - 28})`)
      // A logistic share that starts even: at generation 0, or on bark of 50, it is 50%. Bark 80
      // after 8 generations gives an exponent of -2.4 and so about 92% dark moths.
      const share = 1 / (1 + Math.exp((50 - dark) / 50 * generations * 0.5))
      for (const index of range(40)) {
        // Each moth keeps its own fixed number, so a rising share turns pale moths dark one by one
        // instead of reshuffling them.
        const tone = chance(index, 5) < share ? '#3b3430' : '#efe6d8'
        const [x, y, wing] = [40 + (index % 10) * 62, 60 + Math.floor(index / 10) * 68, 12 + Math.sin(time * 5 + index) * 3]
        pen.shape([[x, y], [x - 20, y - wing], [x - 14, y + wing]], tone)
        pen.shape([[x, y], [x + 20, y - wing], [x + 14, y + wing]], tone)
      }
      pen.write(`深色蛾 ${Math.round(share * 100)}%`, 320, 338, 22, dark > 55 ? c.white : c.ink)
    },
  },
  'food-chain': {
    sliders: [['草', 20, 100, 70], ['狐狸', 1, 10, 4]],
    draw(pen, time, grass, foxes) {
      pen.ground('#eaf7e4')
      let [rabbits, hunters] = [75, foxes * 4]
      const lines: [number, number][][] = [[], []]
      for (const step of range(520)) {
        // The two numbers are stepped 520 times on every frame. The foxes' line uses the rabbits
        // just updated, so swapping the lines changes the curves. With grass 70 and 4 foxes the
        // first step takes rabbits from 75 to 75.07 and hunters from 16 to 16.40.
        rabbits += rabbits * (0.02 * grass / 70 - hunters * 0.0012) * 1.2
        hunters += hunters * (rabbits * 0.0006 - 0.024) * 1.2
        // Heights are cut off at 250 units, so above about 113 animals the curve runs flat along
        // the top.
        lines[0]!.push([60 + step, 290 - Math.min(250, rabbits * 2.2)])
        lines[1]!.push([60 + step, 290 - Math.min(250, hunters * 2.2)])
      }
      pen.line([[60, 20], [60, 290], [600, 290]], c.ink, 3)
      pen.line(lines[0]!, c.blue, 4)
      pen.line(lines[1]!, c.red, 4)
      // At 40 steps a second the markers cross the graph in 13 seconds and start again.
      const now = Math.floor(time * 40) % 520
      pen.disc(...lines[0]![now]!, 9, c.blue)
      pen.disc(...lines[1]![now]!, 9, c.red)
      pen.write('兔子', 130, 330, 20, c.blue)
      pen.write('狐狸', 210, 330, 20, c.red)
      pen.write('草 → 兔 → 狐，数量此消彼长', 440, 330, 18)
    },
  },
  photosynthesis: {
    sliders: [['光照', 0, 100, 60, '%'], ['二氧化碳', 0, 100, 60, '%']],
    draw(pen, time, light, carbon) {
      pen.ground('#f3faf0')
      pen.disc(90, 70, 20 + light * 0.26, c.yellow)
      pen.beaker(230, 50, 220, 250, 0.88, '#d2ecfb')
      for (const index of range(7)) {
        const y = 280 - index * 24
        pen.line([[340, y + 16], [340, y - 12]], '#2f9e4f', 6)
        pen.line([[340, y], [304, y - 20]], c.green, 9)
        pen.line([[340, y], [376, y - 20]], c.green, 9)
      }
      // The scarcer of the two sets the pace: light 90 with carbon dioxide 30 gives 30, so more
      // light alone changes nothing. The bubbles drawn (rate / 3) and the number written (rate /
      // 2.5) are separate scales.
      const rate = Math.min(light, carbon)
      for (const index of range(rate / 3)) {
        const t = (time * 0.4 + chance(index)) % 1
        pen.ring(300 + chance(index, 2) * 80, 270 - t * 190, 6, c.blue, 2)
      }
      pen.write(`每分钟 ${Math.round(rate / 2.5)} 个氧气泡`, 320, 338)
    },
  },
  breathing: {
    sliders: [['每分钟呼吸', 8, 40, 16, '次']],
    draw(pen, time, rate) {
      pen.ground('#fff6f2')
      // Runs from 0, empty, to 1, full, and back; at 16 breaths a minute one round takes 3.75
      // seconds.
      const air = (1 - Math.cos(time * rate / 60 * 2 * Math.PI)) / 2
      pen.line([[320, 30], [320, 110]], '#f3c3b3', 20)
      for (const side of [-1, 1]) {
        pen.line([[320, 110], [320 + side * 50, 140]], '#f3c3b3', 14)
        pen.context.fillStyle = '#ef8f86'
        pen.context.beginPath()
        pen.context.ellipse(320 + side * 72, 185, 44 + air * 16, 74 + air * 14, side * -0.12, 0, 2 * Math.PI)
        pen.context.fill()
      }
      // At air 0 the middle is arched up to 252 with the edges at 286; at air 1 the line is flat
      // at 308.
      pen.curve(180, 460, (x) => 286 + air * 22 - (1 - ((x - 320) / 140) ** 2) * 34 * (1 - air), c.wood, 9)
      // The sine is positive just while air is growing, so the arrow and the words turn at the
      // moment the lungs are full or empty.
      const isIn = Math.sin(time * rate / 60 * 2 * Math.PI) > 0
      pen.arrow(380, isIn ? 30 : 90, 0, isIn ? 60 : -60, c.blue, 7)
      pen.write(isIn ? '吸气：膈肌收缩下降' : '呼气：膈肌舒张上升', 320, 342)
    },
  },
  'gene-expression': {
    sliders: [['转录进度', 0, 100, 45, '%']],
    draw(pen, time, done) {
      pen.ground('#f7fbff')
      const colours = [c.red, c.blue, c.green, c.yellow]
      // Gives each base its partner by index: 0 with 1, 2 with 3.
      const pairs = [1, 0, 3, 2]
      for (const index of range(24)) {
        const x = 50 + index * 23
        const base = Math.floor(chance(index) * 4)
        // The strands part by 36 at the reading point and close again 22.5% to either side.
        const open = Math.max(0, 36 - Math.abs(index / 24 * 100 - done) * 1.6)
        pen.line([[x, 92 - open], [x, 120 - open]], colours[base]!, 10)
        pen.line([[x, 124 + open], [x, 152 + open]], colours[pairs[base]!]!, 10)
        if (index / 24 * 100 < done) pen.line([[x, 250 + Math.sin(time * 2 + index / 3) * 7], [x, 274 + Math.sin(time * 2 + index / 3) * 7]], colours[base]!, 10)
      }
      pen.write('DNA', 606, 126, 20)
      pen.write('信使RNA', 560, 312, 18)
    },
  },
  neuron: {
    sliders: [['刺激强度', 0, 100, 60, 'mV']],
    draw(pen, time, stimulus) {
      pen.ground('#fff8ef')
      for (const angle of [2.2, 2.7, 3.3, 3.8, 4.3]) pen.line([[130, 170], [130 + Math.cos(angle) * 90, 170 + Math.sin(angle) * 90]], c.orange, 9)
      pen.line([[130, 170], [560, 170]], c.orange, 10)
      for (const side of [-50, 0, 50]) pen.line([[556, 170], [606, 170 + side]], c.orange, 7)
      pen.disc(130, 170, 40, c.orange)
      pen.disc(130, 170, 15, c.red)
      for (const index of range(5)) pen.box(195 + index * 72, 155, 56, 30, '#ffe2b0', 14)
      // All or nothing: 54 sends no pulse, while 55 and 100 send the same one at the same speed.
      const fires = stimulus >= 55
      if (fires) pen.disc(150 + ((time * 0.7) % 1) * 410, 170, 15, c.blue)
      pen.write(fires ? '超过阈值，产生神经冲动' : '刺激太弱，没有冲动', 320, 310)
    },
  },
  osmosis: {
    sliders: [['左边盐浓度', 0, 10, 1, '%'], ['右边盐浓度', 0, 10, 7, '%']],
    draw(pen, time, left, right) {
      pen.ground('#f7fbff')
      // What one side loses the other gains, since both columns stand on 300. At 1% and 7% the
      // rise is 42, so the surfaces lie at 172 and 88. The largest difference puts the lower
      // surface at 200, still above the salt.
      const rise = (right - left) * 7
      pen.box(170, 130 + rise, 148, 170 - rise, c.water)
      pen.box(322, 130 - rise, 148, 170 + rise, c.water)
      pen.line([[170, 40], [170, 300], [470, 300], [470, 40]], c.ink, 5)
      pen.line([[320, 40], [320, 300]], c.orange, 5, [4, 9])
      for (const [x, salt] of [[180, left], [332, right]] as const) for (const index of range(salt * 3)) pen.disc(x + chance(index, x) * 124, 222 + chance(index, 2) * 66, 7, c.red)
      if (rise) pen.arrow(320 - Math.sign(rise) * 30 + Math.sin(time * 3) * 6, 200, Math.sign(rise) * 60, 0, c.blue, 8)
      pen.write('水流向盐多的一边', 320, 338)
    },
  },
  population: {
    sliders: [['增长率', 0.1, 1, 0.5], ['环境容纳量', 100, 500, 300]],
    draw(pen, time, rate, most) {
      pen.ground('#f3faf0')
      // Each population starts at 10, whatever the capacity, since at t = 0 the divisor is most /
      // 10.
      const size = (t: number) => most / (1 + (most / 10 - 1) * Math.exp(-rate * t))
      pen.line([[70, 20], [70, 300], [600, 300]], c.ink, 3)
      pen.line([[70, 300 - most * 0.52], [600, 300 - most * 0.52]], c.grey, 3, [8, 8])
      pen.curve(70, 600, (x) => 300 - size((x - 70) / 25) * 0.52, c.green, 5)
      const t = (time * 1.6) % 21
      pen.disc(70 + t * 25, 300 - size(t) * 0.52, 10, c.red)
      pen.write(`第 ${Math.floor(t)} 年：${Math.round(size(t))} 只`, 320, 338)
    },
  },
}
