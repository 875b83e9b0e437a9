/*
 * Describes the coloured models as lists of simple solids, found by the end of a folder's name.
 * The values are functions, so nothing is built until a model is asked for, and each call makes
 * fresh geometries. Positions give a solid's centre, with the ground near y = 0: the rabbit's body
 * has radius 21, stretched 1.1 times to 23.1, and sits at y = 23. `twice` calls its part with -1
 * and 1, and the part multiplies what should be mirrored: x for models facing the front, z for
 * those such as the fish that look along x.
 */
import type { BufferGeometry } from 'three'
import { arrow, ball, box, cylinder, ring, rod, turned } from './parts.ts'

/** Both sides of a body that is the same left and right. */
const twice = (part: (side: -1 | 1) => BufferGeometry) => [part(-1), part(1)]

/**
 * The yellow core is narrower than the orange flame, 4 against 6 to each side, but deeper, 7.5
 * against 6. It therefore sticks out in front and behind and is seen although it sits inside. `y`
 * is the centre of the outer flame, whose half height is 8 * 1.6 = 12.8: at 82 it starts at 69.2,
 * just above a wick that ends at 69.
 */
const flame = (x: number, y: number) => [ball('orange', 8, [x, y, 0], [0.75, 1.6, 0.75]), ball('yellow', 5, [x, y - 3, 0], [0.8, 1.5, 1.5])]

/** The coloured models, by the end of their folder's name. */
export const shapes: Record<string, () => BufferGeometry[]> = {
  // Animals
  '0001_Animal_TZ_N_F_M': () => [
    ball('white', 21, [0, 23, 0], [1, 1.1, 0.9]), ball('white', 16, [0, 54, 5]), ball('white', 6, [0, 17, -20]), ball('pink', 2.2, [0, 53, 21]),
    ...twice((x) => ball('white', 13, [x * 8, 80, 2], [0.36, 1.35, 0.26], [0, 0, x * -10])), ...twice((x) => ball('pink', 10, [x * 8, 80, 4.5], [0.26, 1.3, 0.2], [0, 0, x * -10])),
    ...twice((x) => ball('black', 2.6, [x * 7, 58, 18.5])), ...twice((x) => ball('white', 9, [x * 12, 6, 12], [0.9, 0.65, 1.5])), ...twice((x) => ball('white', 6, [x * 15, 30, 13], [0.7, 1.3, 0.8])),
    box('white', [4, 5, 1.5], [0, 46.5, 19.5]),
  ],
  '0002_Animal_QE_N_F_M': () => [
    ball('black', 25, [0, 36, 0], [1, 1.4, 0.9]), ball('white', 22, [0, 32, 6], [0.9, 1.4, 0.85]), ball('black', 18, [0, 78, 0]), ball('white', 13, [0, 74, 7], [1, 0.9, 0.85]),
    cylinder('orange', 0, 4.5, 14, [0, 75, 23], [90, 0, 0]), ...twice((x) => ball('black', 2.6, [x * 6, 81, 16.5])),
    ...twice((x) => ball('black', 16, [x * 27, 42, 0], [0.28, 1.5, 0.6], [0, 0, x * 18])), ...twice((x) => ball('orange', 9, [x * 11, 3, 12], [1, 0.35, 1.4])),
  ],
  '0003_Animal_XY_N_F_M': () => [
    ball('orange', 26, [0, 40, 0], [1.5, 1, 0.55]), cylinder('orange', 22, 2, 30, [-50, 40, 0], [0, 0, 90]), ball('white', 25, [14, 40, 0], [0.2, 1.01, 0.62]), ball('white', 20, [-14, 40, 0], [0.2, 1.14, 0.69]),
    ball('yellow', 15, [-4, 66, 0], [1.4, 0.8, 0.18], [0, 0, -14]), ball('yellow', 12, [2, 16, 0], [0.9, 0.9, 0.18]), ...twice((z) => ball('white', 5, [27, 47, z * 10])), ...twice((z) => ball('black', 3, [29, 47, z * 13])),
    ...twice((z) => ball('yellow', 9, [4, 34, z * 17], [1.1, 0.6, 0.3], [0, z * 30, -20])), ball('red', 4, [38, 33, 0], [0.6, 0.7, 1]),
  ],
  '0004_Animal_CJL_N_F_M': () => [
    ball('yellow', 17, [-8, 42, 0], [1.5, 0.95, 0.85]), rod('yellow', 6, [10, 46, 0], [22, 92, 0]), ball('yellow', 9, [27, 96, 0], [1.5, 0.9, 0.85]), ball('wood', 6, [37, 93, 0], [1, 0.85, 1]),
    ...[-26, 8].flatMap((x) => twice((z) => rod('yellow', 3.4, [x, 36, z * 8], [x, 4, z * 8]))), ...[-26, 8].flatMap((x) => twice((z) => cylinder('brown', 4, 4.6, 6, [x, 3, z * 8]))),
    ...twice((z) => rod('brown', 1.3, [22, 102, z * 4], [21, 112, z * 5])), ...twice((z) => ball('brown', 2.4, [21, 113, z * 5])), ...twice((z) => ball('black', 1.8, [32, 99, z * 7])),
    ...twice((z) => ball('yellow', 5, [18, 101, z * 9], [0.5, 0.6, 1.2])), rod('brown', 1.2, [-32, 46, 0], [-39, 26, 0]), ball('brown', 3, [-39, 24, 0]),
    ...[[-20, 48], [-6, 50], [6, 44], [-14, 37], [0, 36]].flatMap(([x = 0, y = 0]) => twice((z) => ball('brown', 5, [x, y, z * 13.2], [1, 0.9, 0.3]))), ...[[13.5, 60], [17, 73], [20.5, 86]].flatMap(([x = 0, y = 0]) => twice((z) => ball('brown', 3.6, [x, y, z * 5.2], [0.9, 1.1, 0.4]))),
  ],
  '0005_Animal_WG_N_F_M': () => [
    ball('darkGreen', 30, [0, 18, 0], [1.15, 0.85, 1]), ball('green', 31, [0, 12, 0], [1.16, 0.35, 1]), ball('green', 11, [42, 26, 0], [1.1, 0.95, 0.9]), cylinder('green', 4, 8, 16, [-38, 10, 0], [0, 0, 70]),
    ...[-20, 20].flatMap((x) => twice((z) => ball('green', 10, [x, 6, z * 24], [1, 0.7, 1.1]))), ...twice((z) => ball('black', 2, [49, 30, z * 6])),
    ...[[0, 0], [18, 0], [-18, 0], [9, 16], [-9, 16], [9, -16], [-9, -16]].map(([x = 0, z = 0]) => ball('yellow', 6.5, [x * 1.05, 18 + 24.5 * Math.sqrt(Math.max(0, 1 - (x / 34) ** 2 - (z / 30) ** 2)), z], [1, 0.25, 1])),
  ],
  // Chemistry
  '0001_Chemistry_SB_N_F_M': () => [
    turned('water', [[0, 1], [27, 1], [30, 4], [30, 44]], [0, 0, 0]), turned('glass', [[30, 44], [30, 78], [33, 82], [31, 82], [28.5, 78], [28.5, 44]], [0, 0, 0]), turned('water', [[28.5, 44], [0, 44]], [0, 0, 0]),
    ...[14, 24, 34, 44, 54, 64].map((y, index) => box('white', [index % 2 ? 8 : 13, 1.3, 1], [0, y, 30.2])), cylinder('glass', 3, 7, 8, [31, 81, 0], [0, 0, -60]),
  ],
  '0002_Chemistry_ZXP_N_F_M': () => [
    turned('violet', [[0, 1], [33, 1], [35, 5], [25, 34]], [0, 0, 0]), turned('glass', [[25, 34], [10, 72], [10, 92], [13, 96], [11, 96], [8, 92], [8, 72], [23, 34]], [0, 0, 0]), turned('violet', [[23, 34], [0, 34]], [0, 0, 0]),
    ...[12, 20, 28].map((y) => box('white', [11, 1.3, 1], [0, y, 35.2 - (y - 5) * 0.34], [-20, 0, 0])), cylinder('brown', 9, 7.5, 12, [0, 98, 0]),
  ],
  '0003_Chemistry_SGJ_N_F_M': () => [
    box('wood', [112, 6, 34], [0, 3, 0]), box('wood', [112, 6, 34], [0, 56, 0]), ...twice((x) => box('wood', [6, 56, 34], [x * 53, 30, 0])),
    ...(['red', 'yellow', 'green', 'blue'] as const).flatMap((colour, index) => [
      cylinder(colour, 7, 7, 34, [-36 + index * 24, 28, 0]), ball(colour, 7, [-36 + index * 24, 12, 0]), cylinder('glass', 7, 7, 46, [-36 + index * 24, 68, 0]), ring('glass', 7, 1.6, [-36 + index * 24, 91, 0], [90, 0, 0]),
    ]),
  ],
  '0004_Chemistry_JJD_N_F_M': () => [
    turned('water', [[0, 1], [27, 1], [34, 12], [33, 24]], [0, 0, 0]), turned('glass', [[33, 24], [26, 36], [12, 44], [12, 52], [0, 52]], [0, 0, 0]), cylinder('steel', 13, 13, 8, [0, 56, 0]), cylinder('white', 3, 3, 10, [0, 64, 0]), ...flame(0, 82),
  ],
  // Physics. The magnet's letters are made of rods.
  '0001_Physical_CTXH_N_F_M': () => [
    ring('red', 34, 11, [0, 60, 0], [0, 0, 90], 90), ring('blue', 34, 11, [0, 60, 0], [0, 0, 0], 90), cylinder('red', 11, 11, 34, [-34, 43, 0]), cylinder('blue', 11, 11, 34, [34, 43, 0]), cylinder('steel', 11.2, 11.2, 14, [-34, 19, 0]), cylinder('steel', 11.2, 11.2, 14, [34, 19, 0]),
    rod('white', 1.5, [-39, 36, 11], [-39, 52, 11]), rod('white', 1.5, [-39, 52, 11], [-29, 36, 11]), rod('white', 1.5, [-29, 36, 11], [-29, 52, 11]),
    ...([[39, 51, 31, 52], [31, 52, 29, 47], [29, 47, 38, 42], [38, 42, 38, 37], [38, 37, 29, 36]] as const).map(([x1, y1, x2, y2]) => rod('white', 1.5, [x1, y1, 11], [x2, y2, 11])),
    ...[-44, -28, 26, 42].map((x, index) => ring('grey', 4, 1, [x, 6 + (index % 2) * 3, 0], [0, index * 30, 0])),
  ],
  '0002_Physical_DLTMX_N_F_M': () => [
    box('wood', [130, 5, 84], [0, 2.5, 0]), box('green', [34, 16, 16], [-20, 13, 26]), cylinder('yellow', 4, 4, 5, [0, 13, 26], [0, 0, 90]),
    cylinder('steel', 9, 11, 10, [20, 10, -26]), ball('yellow', 13, [20, 30, -26]), cylinder('steel', 7, 8, 8, [20, 18, -26]), box('white', [26, 5, 14], [36, 7, 26]), rod('steel', 1.8, [27, 11, 26], [46, 24, 26]), ball('red', 3.6, [47, 25, 26]),
    ...([[-40, 26, -55, 26], [-55, 26, -55, -26], [-55, -26, 9, -26], [31, -26, 56, -26], [56, -26, 56, 26], [56, 26, 48, 26], [24, 26, 2, 26]] as const).map(([x1, z1, x2, z2], index) => rod(index < 3 ? 'red' : 'black', 1.5, [x1, 7, z1], [x2, 7, z2])),
  ],
  '0003_Physical_GDJMFSMX_N_F_M': () => [
    box('steel', [120, 3, 46], [0, 1.5, 0]), box('grey', [124, 2, 50], [0, 0, 0]), ...[10, 24, 38, 52, 66].map((y) => rod('black', 1, [0, y, 0], [0, y + 8, 0])),
    ...arrow('red', [-52, 66, 0], [-1, 4, 0]), ...arrow('orange', [1, 4, 0], [52, 66, 0]), ring('blue', 24, 0.9, [0, 3, 0], [0, 0, 50], 40), ring('green', 24, 0.9, [0, 3, 0], [0, 0, 90], 40), box('yellow', [18, 12, 14], [-58, 74, 0], [0, 0, -50]),
  ],
  '0004_Physical_HLZ_N_F_M': () => [
    box('wood', [84, 6, 26], [0, 103, 0]), rod('black', 1.1, [-14, 100, 0], [-14, 42, 0]), rod('black', 1.1, [14, 86, 0], [14, 42, 0]), rod('black', 1.1, [14, 86, 0], [14, 42, 0]), rod('black', 1.1, [42, 86, 0], [42, 40, 0]),
    ring('steel', 14, 3, [28, 84, 0]), cylinder('blue', 12, 12, 5, [28, 84, 0], [90, 0, 0]), rod('steel', 1.6, [28, 84, 0], [28, 101, 0]), ring('steel', 14, 3, [0, 42, 0]), cylinder('blue', 12, 12, 5, [0, 42, 0], [90, 0, 0]),
    rod('steel', 1.6, [0, 42, 0], [0, 22, 0]), cylinder('red', 11, 14, 20, [0, 11, 0]), ball('orange', 5, [42, 37, 0]),
  ],
  // Apparatus
  '0001_Apparatus_XWJ_N_F_M': () => [
    box('black', [46, 7, 62], [0, 3.5, 0]), box('black', [12, 56, 12], [0, 32, -22], [-8, 0, 0]), box('black', [13, 13, 40], [0, 66, -8]), box('steel', [40, 4, 38], [0, 32, 6]), box('glass', [26, 1.4, 9], [0, 34.6, 8]),
    cylinder('steel', 8, 8, 38, [0, 82, 8], [14, 0, 0]), cylinder('black', 6.5, 6.5, 10, [0, 104, 13.5], [14, 0, 0]), cylinder('grey', 10, 10, 6, [0, 59, 5]), ...[-5, 5].map((x) => cylinder('steel', 3.4, 2.6, 15, [x, 49, 7], [0, 0, x * 3])),
    ...twice((x) => cylinder('grey', 7, 7, 6, [x * 10, 42, -20], [0, 0, 90])), cylinder('glass', 8, 8, 3, [0, 13, 8], [-30, 0, 0]), rod('steel', 2, [0, 7, 8], [0, 13, 8]),
  ],
  '0002_Apparatus_TP_N_F_M': () => [
    box('wood', [92, 7, 36], [0, 3.5, 0]), cylinder('yellow', 3, 4, 70, [0, 42, 0]), ball('yellow', 5, [0, 80, 0]), rod('yellow', 2.2, [-48, 72, 0], [48, 72, 0]), rod('red', 1, [0, 72, 4], [0, 30, 5]), box('white', [26, 12, 1.5], [0, 28, 4]),
    ...twice((x) => turned('yellow', [[0, 24], [14, 25], [19, 31], [17.5, 31], [13, 27], [0, 26]], [x * 48, 0, 0])), ...[-48, 48].flatMap((x) => [-1, 1].map((side) => rod('steel', 0.7, [x, 71, 0], [x + side * 17, 31, 0]))),
    ball('red', 9, [-48, 35, 0]), cylinder('steel', 6, 7, 12, [44, 32, 0]), cylinder('steel', 4, 5, 9, [57, 31, 0]),
  ],
  '0003_Apparatus_FDJ_N_F_M': () => [
    ring('blue', 31, 4.5, [0, 72, 0]), ball('glass', 30, [0, 72, 0], [1, 1, 0.16]), cylinder('steel', 4.5, 4.5, 10, [0, 36, 0]), cylinder('blue', 5, 7, 36, [0, 14, 0]), ball('white', 5, [-11, 84, 5], [1.3, 0.55, 0.2], [0, 0, 38]),
  ],
}
