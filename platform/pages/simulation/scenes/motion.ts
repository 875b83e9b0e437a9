/*
 * Animates topics of mechanics, from collisions and levers to orbits and springs. Each draw method
 * puts the time and the slider values into a formula and scales metres or newtons to canvas units,
 * so pausing or jumping in time needs no stored state. The orbit has no such formula here and is
 * stepped again from its start in each frame. Captions are worked out from the same values as the
 * drawing, so a changed formula usually has to change in both places.
 */
import { colours as c, range, type Scene } from '../Pen.ts'

const g = 9.8
/**
 * Takes the pen's type from the first parameter of draw, which spares importing Pen itself.
 */
const track = (pen: Parameters<Scene['draw']>[0], y = 290) => pen.line([[20, y], [620, y]], c.ink, 4)

export const motion: Record<string, Scene> = {
  'collision-lab': {
    sliders: [['红球质量', 1, 5, 3, 'kg'], ['蓝球质量', 1, 5, 1, 'kg'], ['红球速度', 1, 5, 3, 'm/s']],
    draw(pen, time, m1, m2, v) {
      pen.ground('#eef6ff')
      track(pen)
      const [r1, r2] = [20 + m1 * 5, 20 + m2 * 5]
      // Time until the discs touch: the gap between the centres less both radii, over the red
      // disc's speed. Masses 3 and 1 at 3 m/s give 230 / 120, about 1.9.
      const meet = (360 - 70 - r1 - r2) / (v * 40)
      const t = time % (meet + 3.2)
      // Stays 0 until contact, which holds the blue disc still and keeps the first caption.
      const after = Math.max(0, t - meet)
      // Velocities after an elastic collision with a resting body. For 3 kg at 3 m/s against 1 kg
      // they are 1.5 and 4.5 m/s, which keeps the momentum at 9. Equal masses stop the red ball,
      // and a lighter red ball gets a negative speed and bounces back.
      const [u1, u2] = [(m1 - m2) / (m1 + m2) * v, 2 * m1 / (m1 + m2) * v]
      pen.disc(70 + Math.min(t, meet) * v * 40 + after * u1 * 40, 288 - r1, r1, c.red)
      pen.disc(360 + after * u2 * 40, 288 - r2, r2, c.blue)
      pen.write(after ? `碰撞后：红球 ${u1.toFixed(1)} m/s，蓝球 ${u2.toFixed(1)} m/s` : `碰撞前：红球 ${v} m/s，蓝球静止`, 320, 50)
    },
  },
  'projectile-motion': {
    sliders: [['发射角', 15, 80, 50, '°'], ['初速度', 10, 24, 20, 'm/s']],
    draw(pen, time, angle, speed) {
      pen.ground('#e3f2ff')
      pen.box(0, 300, 640, 54, '#9ed88c')
      const [vx, vy] = [speed * Math.cos(angle * Math.PI / 180), speed * Math.sin(angle * Math.PI / 180)]
      // Time until the ball is back at launch height. At 20 m/s and 50° it is about 3.13 s, for a
      // range of 40.2 m.
      const flight = 2 * vy / g
      // Metres become canvas units at 9 to 1, with height subtracted because y grows downwards.
      // The dotted path and the ball share it, so the ball stays on its path.
      const place = (t: number): [number, number] => [50 + vx * t * 9, 294 - (vy * t - g * t * t / 2) * 9]
      pen.line(range(41).map((index) => place(flight * index / 40)), c.grey, 3, [7, 8])
      // Dividing by speed leaves only the direction, so the barrel keeps its length of 50.
      pen.line([[50, 296], [50 + 50 * vx / speed, 296 - 50 * vy / speed]], c.ink, 16)
      // The cycle lasts half a second longer than the flight, and the ball rests where it landed
      // for that time.
      pen.disc(...place(time % (flight + 0.5) > flight ? flight : time % (flight + 0.5)), 11, c.red)
      pen.write(`射程 ${(vx * flight).toFixed(1)} m　最大高度 ${(vy * vy / 2 / g).toFixed(1)} m`, 320, 338)
    },
  },
  'forces-and-motion': {
    sliders: [['推力', 0, 100, 50, 'N'], ['质量', 10, 50, 20, 'kg']],
    draw(pen, time, force, mass) {
      pen.ground('#eef6ff')
      track(pen)
      const a = force / mass
      // The distance grows with the square of the time, restarts after 4 and wraps at 480 so that
      // strong pushes keep the cart in the picture. 50 N on 20 kg give 2.5 m/s², and 560 after 4 s
      // would wrap to 80.
      const x = 60 + (a * (time % 4) ** 2 * 14) % 480
      // Height and top move together, so the underside stays at 276 on the wheels whatever the
      // mass.
      pen.box(x, 262 - mass * 2, 60 + mass, 14 + mass * 2, c.orange, 6)
      for (const wheel of [14, 46 + mass]) pen.disc(x + wheel, 278, 11, c.ink)
      pen.arrow(x - force * 0.5 - 4, 250, force * 0.5, 0, c.red, 9)
      pen.write(`加速度 a = F / m = ${a.toFixed(1)} m/s²`, 320, 56)
    },
  },
  friction: {
    sliders: [['拉力', 0, 60, 30, 'N'], ['接触面粗糙程度', 1, 8, 4]],
    draw(pen, time, pull, rough) {
      pen.ground('#fff7ea')
      const most = rough * 6
      // A pull equal to the limit still does not move the block. Roughness 4 holds up to 24 N.
      const moves = pull > most
      const x = 170 + (moves ? (time * (pull - most) * 3) % 260 : 0)
      pen.line(range(100).map((index): [number, number] => [20 + index * 6, 291 + (index % 2) * rough]), c.wood, 4)
      pen.box(x, 210, 110, 78, c.sky, 8)
      pen.arrow(x + 110, 246, pull * 2.2, 0, c.red, 8)
      // Friction matches the pull until it reaches its limit: 10 N of pull meets 10 N, but 30 N
      // meets only 24 N at roughness 4.
      pen.arrow(x, 278, -Math.min(pull, most) * 2.2, 0, c.violet, 8)
      pen.write(moves ? `滑动摩擦力 ${most} N，木块加速运动` : `静摩擦力 ${pull} N，木块不动`, 320, 56)
    },
  },
  'hookes-law': {
    sliders: [['拉力', 0, 50, 25, 'N'], ['劲度系数', 100, 500, 200, 'N/m']],
    draw(pen, _time, force, k) {
      pen.ground('#f1f7ff')
      // The spring is 900 per metre of stretch beyond its resting end at 250. 25 N at 200 N/m
      // stretch it 0.125 m, so it ends at 362.5.
      const end = 250 + force / k * 900
      pen.box(30, 130, 26, 110, c.wood)
      pen.spring(56, 186, end, 186, c.blue, 12)
      pen.arrow(end, 186, 20 + force * 1.8, 0, c.red, 9)
      for (const mark of range(20)) pen.line([[56 + mark * 28, 270], [56 + mark * 28, mark % 5 ? 280 : 290]], c.ink, 2)
      pen.write(`伸长 x = F / k = ${(force / k * 100).toFixed(1)} cm`, 320, 64)
    },
  },
  'pendulum-lab': {
    sliders: [['摆长', 0.3, 1.5, 1, 'm'], ['摆角', 5, 45, 25, '°']],
    draw(pen, time, length, angle) {
      pen.ground('#eef6ff')
      // Uses the small-angle formula, in which the swing's size does not affect its period. The
      // caption relies on the same formula, about 2.01 s for 1 m.
      const swing = angle * Math.PI / 180 * Math.cos(Math.sqrt(g / length) * time)
      const [x, y] = [320 + Math.sin(swing) * length * 160, 44 + Math.cos(swing) * length * 160]
      pen.line([[220, 44], [420, 44]], c.wood, 10)
      pen.line([[320, 44], [320, 320]], c.grey, 2, [6, 7])
      pen.line([[320, 44], [x, y]], c.ink, 3)
      pen.disc(x, y, 22, c.red)
      pen.write(`周期 ${(2 * Math.PI * Math.sqrt(length / g)).toFixed(2)} s`, 530, 66)
    },
  },
  'balancing-lever': {
    sliders: [['左边的质量', 1, 6, 4, 'kg'], ['左边力臂', 1, 6, 3], ['右边的质量', 1, 6, 2, 'kg'], ['右边力臂', 1, 6, 6]],
    draw(pen, _time, m1, d1, m2, d2) {
      pen.ground('#f1f7ff')
      // A positive tilt lowers the right side. It grows with the difference of the two torques and
      // is held at 0.22 radians, reached at a difference of 11. The starting values, 4 × 3 and 2 ×
      // 6, balance.
      const tilt = Math.max(-0.22, Math.min(0.22, (m2 * d2 - m1 * d1) * 0.02))
      // Turns a place on the beam into canvas coordinates: way runs along the beam from the pivot
      // and up stands at right angles to it, so the weights tilt with the beam.
      const at = (way: number, up = 0): [number, number] => [320 + Math.cos(tilt) * way + Math.sin(tilt) * up, 200 + Math.sin(tilt) * way - Math.cos(tilt) * up]
      pen.shape([[320, 206], [276, 300], [364, 300]], c.yellow)
      pen.line([at(-280), at(280)], c.wood, 12)
      for (const [way, mass, colour] of [[-d1 * 44, m1, c.red], [d2 * 44, m2, c.blue]] as const) {
        // Half the box height plus 8 puts the centre where the box rests on the beam.
        const [x, y] = at(way, 8 + mass * 5)
        pen.box(x - 8 - mass * 4, y - mass * 5, 16 + mass * 8, mass * 10, colour, 5)
      }
      const [left, right] = [m1 * d1, m2 * d2]
      pen.write(`${m1} × ${d1} ${left === right ? '=' : left > right ? '>' : '<'} ${m2} × ${d2}　${left === right ? '平衡' : '不平衡'}`, 320, 50)
    },
  },
  buoyancy: {
    sliders: [['物体密度', 0.2, 2, 0.6, 'g/cm³'], ['液体密度', 0.8, 1.4, 1, 'g/cm³']],
    draw(pen, time, body, liquid) {
      pen.ground('#f3f9ff')
      pen.beaker(150, 90, 340, 230, 0.78, c.water)
      const share = body / liquid
      // The floating block has the share body / liquid under the surface at 140. At 0.6 its top is
      // at 104, so 54 of its 90 are below. Equal densities count as sinking.
      const y = share < 1 ? 140 - 90 * (1 - share) + Math.sin(time * 2) * 3 : 226
      pen.box(275, y, 90, 90, share < 1 ? c.orange : c.red, 6)
      pen.write(share < 1 ? `漂浮，${Math.round(share * 100)}% 的体积在液面下` : '下沉到底', 320, 52)
    },
  },
  pressure: {
    sliders: [['深度', 0, 10, 4, 'm'], ['液体密度', 0.8, 1.3, 1, 'g/cm³']],
    draw(pen, time, depth, density) {
      pen.ground('#e3f2ff')
      pen.box(0, 70, 640, 284, '#7cc0ee')
      pen.curve(0, 640, (x) => 70 + Math.sin(x / 30 + time * 2) * 4, c.white, 5)
      const y = 92 + depth * 22
      pen.disc(250, y, 24, c.orange)
      pen.shape([[230, y], [196, y - 18], [196, y + 18]], c.orange)
      pen.disc(260, y - 6, 4, c.ink)
      // The arrows start further off with depth but end 34 from the centre, so they press on the
      // fish from above and below and grow without covering it.
      for (const side of [-1, 1]) pen.arrow(250, y + side * (34 + depth * 5), 0, -side * depth * 5, c.red, 6)
      // Density in g/cm³ and pressure in kPa each hide a factor of 1000, and these cancel: 1 × 9.8
      // × 4 m gives 39.2 kPa.
      pen.write(`压强 p = ρgh = ${(density * g * depth).toFixed(1)} kPa`, 450, 44)
    },
  },
  'moving-man': {
    sliders: [['初速度', 0, 6, 2, 'm/s'], ['加速度', -1, 2, 0, 'm/s²']],
    draw(pen, time, speed, a) {
      pen.ground('#f3f9ff')
      const t = time % 5
      // Distance under constant acceleration. The walker, the graph and its dot all use it, which
      // keeps them together.
      const way = (at: number) => speed * at + a * at * at / 2
      track(pen, 130)
      const x = 40 + way(t) * 12
      pen.disc(x, 66, 13, '#ffd0a8')
      pen.line([[x, 80], [x, 104], [x - 10 * Math.sin(time * 8), 128]], c.blue, 7)
      pen.line([[x, 104], [x + 10 * Math.sin(time * 8), 128]], c.blue, 7)
      pen.line([[80, 160], [80, 330], [600, 330]], c.ink, 3)
      pen.write('s', 62, 174)
      pen.write('t', 606, 348)
      // Points are 0.1 s and 10 units apart, which makes 100 per second, the same scale as the dot
      // below.
      pen.line(range(51).map((index): [number, number] => [80 + index * 10, 330 - way(index / 10) * 5]), c.grey, 3)
      pen.disc(80 + t * 100, 330 - way(t) * 5, 8, c.red)
      pen.write(`v = ${(speed + a * t).toFixed(1)} m/s　s = ${way(t).toFixed(1)} m`, 340, 36)
    },
  },
  'circular-motion': {
    sliders: [['半径', 0.4, 1.4, 1, 'm'], ['周期', 1, 6, 3, 's']],
    draw(pen, time, radius, period) {
      pen.ground('#eef6ff')
      const [angle, r] = [2 * Math.PI * time / period, radius * 100]
      const speed = 2 * Math.PI * radius / period
      const [x, y] = [250 + Math.cos(angle) * r, 180 + Math.sin(angle) * r]
      pen.ring(250, 180, r, c.grey)
      pen.arrow(x, y, (250 - x) * 0.55, (180 - y) * 0.55, c.red, 6)
      // The derivative of the position gives the tangent, so this arrow stands at right angles to
      // the one towards the centre. Its length grows with the speed.
      pen.arrow(x, y, -Math.sin(angle) * speed * 26, Math.cos(angle) * speed * 26, c.green, 6)
      pen.disc(x, y, 14, c.blue)
      pen.write(`线速度 ${speed.toFixed(1)} m/s`, 510, 150, 19, '#1f8a5f')
      pen.write(`向心加速度 ${(speed ** 2 / radius).toFixed(1)} m/s²`, 510, 190, 19, c.red)
    },
  },
  'gravity-and-orbits': {
    sliders: [['恒星质量', 0.6, 1.8, 1], ['行星初速度', 0.6, 1.3, 1]],
    draw(pen, time, mass, speed) {
      pen.ground('#16233f')
      // The start lies 130 from the star. With mass 1, a circular orbit there needs the square
      // root of 1,300,000 / 130, which is 100, so speed 1 gives a circle and other speeds an
      // ellipse or an escape.
      let [x, y, vx, vy] = [130, 0, 0, speed * 100]
      const path: [number, number][] = []
      // Replays the orbit at 60 steps per unit of time, so a frame costs more the later it is in
      // the cycle of 40. The cap of 2400 steps is one full cycle.
      for (const step of range(Math.min(2400, (time % 40) * 60 + 1))) {
        // Dividing by the cubed distance gives an inverse-square pull once it is multiplied by x
        // and y, and the last 60 is the step rate. Velocity is updated before position, an order
        // that keeps the orbit from steadily gaining energy.
        const pull = -1_300_000 * mass / Math.hypot(x, y) ** 3 / 60
        ;[vx, vy] = [vx + x * pull, vy + y * pull]
        ;[x, y] = [x + vx / 60, y + vy / 60]
        if (step % 4 === 0) path.push([300 + x, 180 + y])
      }
      // Keeps the last 260 saved points, which is 1040 steps of trail.
      pen.line(path.slice(-260), '#5b76a8', 2)
      pen.disc(300, 180, 20 + mass * 9, c.yellow)
      pen.disc(300 + x, 180 + y, 11, c.sky)
      pen.write('引力让行星绕恒星运动', 320, 336, 18, '#dbe6f7')
    },
  },
  'vector-addition': {
    sliders: [['力 F₁', 20, 100, 70, 'N'], ['力 F₂', 20, 100, 50, 'N'], ['夹角', 0, 180, 60, '°']],
    draw(pen, _time, f1, f2, angle) {
      pen.ground('#f1f7ff')
      // Two units stand for one newton, and y is negated so that the second force points upwards.
      // The caption halves the length again: 70 and 50 N at 60° give 104 N.
      const [x, y] = [Math.cos(angle * Math.PI / 180) * f2 * 2, -Math.sin(angle * Math.PI / 180) * f2 * 2]
      const [sx, sy] = [f1 * 2 + x, y]
      pen.line([[250 + f1 * 2, 290], [250 + sx, 290 + sy], [250 + x, 290 + y]], c.grey, 3, [8, 8])
      pen.arrow(250, 290, f1 * 2, 0, c.blue, 7)
      pen.arrow(250, 290, x, y, c.green, 7)
      pen.arrow(250, 290, sx, sy, c.red, 8)
      pen.write(`合力 ${(Math.hypot(sx, sy) / 2).toFixed(0)} N`, 120, 60, 22, c.red)
    },
  },
  'energy-skate-park': {
    sliders: [['起点高度', 1, 5, 4, 'm'], ['质量', 30, 80, 50, 'kg']],
    draw(pen, time, top, mass) {
      pen.ground('#e3f2ff')
      // The track is a parabola 5 m high at 210 from its middle, so this finds where it reaches
      // the starting height. At 4 m that is about 188.
      const reach = Math.sqrt(top / 5) * 210
      const x = Math.cos(time * 1.9) * reach
      const high = x * x / 210 ** 2 * 5
      pen.line(range(85).map((index): [number, number] => [40 + index * 5, 320 - ((index * 5 - 210) / 210) ** 2 * 230]), c.wood, 9)
      pen.disc(250 + x, 300 - high * 46, 17, c.red)
      // Bars are shares of 5 m of height, since mass and g cancel. Kinetic energy is whatever
      // height has been lost, so the first two bars add up to the third.
      for (const [index, [name, share, colour]] of ([['动能', (top - high) / 5, c.green], ['势能', high / 5, c.blue], ['总能量', top / 5, c.orange]] as const).entries()) {
        pen.box(500 + index * 46, 300 - share * 200, 32, share * 200, colour)
        pen.write(name, 516 + index * 46, 324, 13)
      }
      pen.write(`总能量 ${(mass * g * top).toFixed(0)} J`, 545, 50, 17)
    },
  },
  'masses-and-springs': {
    sliders: [['质量', 0.2, 2, 1, 'kg'], ['劲度系数', 10, 60, 30, 'N/m']],
    draw(pen, time, mass, k) {
      pen.ground('#f1f7ff')
      // Swings by 52 about the rest point at the rate √(k / m). 1 kg on 30 N/m gives a period of
      // 1.15 s.
      const y = 190 + Math.cos(Math.sqrt(k / mass) * time) * 52
      pen.line([[200, 30], [440, 30]], c.wood, 12)
      pen.spring(320, 36, 320, y, c.blue, 10)
      const size = 44 + mass * 18
      pen.box(320 - size / 2, y, size, size, c.orange, 7)
      pen.write(`周期 ${(2 * Math.PI * Math.sqrt(mass / k)).toFixed(2)} s`, 520, 70)
    },
  },
  'pulley-work': {
    sliders: [['绳子股数', 1, 4, 2], ['物重', 100, 400, 240, 'N'], ['提升高度', 0, 2, 1, 'm']],
    draw(pen, _time, ropes, weight, lift) {
      pen.ground('#f3f9ff')
      const y = 250 - lift * 55
      pen.line([[150, 30], [490, 30]], c.wood, 12)
      for (const index of range(ropes)) pen.line([[290 + index * 20, 56], [290 + index * 20, y]], c.ink, 3)
      pen.disc(320, 60, 32, c.grey)
      pen.disc(320, y, 32, c.grey)
      pen.box(285, y + 34, 70, 50, c.red, 6)
      // The free end moves by the lift times the number of ropes, though at a smaller scale than
      // the load. Two ropes halve 240 N to 120 N but need 2 m of rope for 1 m of lift, so the work
      // stays 240 J.
      pen.line([[352, 60], [420, 200 + lift * ropes * 12]], c.ink, 3)
      pen.arrow(420, 200 + lift * ropes * 12, 0, 24 + weight / ropes / 12, c.green, 8)
      pen.write(`拉力 ${Math.round(weight / ropes)} N`, 530, 170)
      pen.write(`拉绳 ${(lift * ropes).toFixed(1)} m`, 530, 204)
      pen.write(`做功 ${Math.round(weight * lift)} J`, 530, 238)
    },
  },
}
