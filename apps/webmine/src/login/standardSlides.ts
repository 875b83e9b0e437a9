/*
 * Pairs two bundled pictures with two lines of Chinese text each, as the fixed content of a
 * carousel.
 */
import board from '@teaching/artwork/pictures/board.svg'
import platform from '@teaching/artwork/pictures/platform.svg'

export interface CarouselSlide {
  /** A picture's address. */
  logoPic: string
  tips1: string
  tips2: string
}

export const standardSlides: CarouselSlide[] = [
  { logoPic: board, tips1: '丰富多彩的学科工具', tips2: '一键插入画板' },
  { logoPic: platform, tips1: '资料云存储', tips2: '找文件更轻松' },
]
