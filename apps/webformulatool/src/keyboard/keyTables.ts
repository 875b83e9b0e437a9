import type { Device } from '../engine/index.ts'
import { categories, type Category } from './Constant.ts'
import { facePositions } from './facePositions.ts'
import { readKeys } from './keyLayout.ts'
import { pictureOf } from './pictures.ts'

export interface Key {
  /** Its LaTeX. */
  key: string
  /** The picture that holds the faces of all keys, and the place of this one in it. */
  img: string
  pos: { x: number; y: number }
}

export interface KeyCategory {
  type: Category
  items: Key[]
}

/**
 * Key → column and row of its face. The pictures are laid out like the keyboard. A letter that is on it twice has its
 * later face in both places.
 */
export const CHAR_POSITION: ReadonlyMap<string, Key['pos']> = new Map(
  categories.flatMap(readKeys).flatMap((row, y) => row.map((key, x): [string, Key['pos']] => [key, { x, y }])),
)

function createTable(device: Device): KeyCategory[] {
  const img = pictureOf('keys', device)
  return categories.map((type) => ({
    type,
    items: readKeys(type).flat().map((key) => ({ key, img, pos: facePositions[device](CHAR_POSITION.get(key)!) })),
  }))
}

export const AndroidPanelConstant = createTable('android')
export const PcPanelConstant = createTable('pc')
