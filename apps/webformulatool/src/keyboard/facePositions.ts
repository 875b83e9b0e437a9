import type { Device } from '../engine/index.ts'

interface Place {
  x: number
  y: number
}

/** From the column and row of a key's face to its pixels in the picture of a device. */
export const facePositions: Readonly<Record<Device, (cell: Place) => Place>> = {
  android: ({ x, y }) => ({ x: x * 172, y: y * 146 + 26 }),
  pc: ({ x, y }) => ({ x: x * 83, y: y * 65 }),
}
