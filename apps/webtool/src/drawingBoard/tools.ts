/*
 * Holds the fixed choices of the drawing board: its tools with their starting options, and the
 * colours on offer. The tools' keys double as the identifiers by which useArtboard selects a tool
 * and looks up its width.
 */
import type { NamedColor } from '../ui/textColors'

/** The tools in the order of their buttons. `width` is where the slider starts at each choice of the tool. */
export const tools = {
  Shade: { icon: 'drawing_pencil', text: 'artboard.pencil', brushOpts: { width: 1, opacity: 0.1, shadeDistance: 1000 } },
  ink: { icon: 'drawing_writing_brush', text: 'artboard.writingBrush', brushOpts: { width: 30, opacity: 1 } },
  MarkerBrush: { icon: 'drawing_painting_brush', text: 'artboard.paintingBrush', brushOpts: { width: 30, opacity: 1 } },
  myMarker: { icon: 'drawing_eraser', text: 'artboard.eraser', brushOpts: { width: 30 } },
} as const

/**
 * Derived from the table, so a new tool extends the type by itself.
 */
export type ToolKey = keyof typeof tools

/**
 * Hex value, Chinese name, English name. The first entry is the colour in hand at the start, so
 * the order matters.
 */
export const colors: NamedColor[] = [
  ['#333333', '黑色', 'Black'],
  ['#ffffff', '白色', 'White'],
  ['#ea2a2e', '红色', 'Red'],
  ['#f06a31', '橘红色', 'Orange red'],
  ['#f29734', '橙色', 'Orange'],
  ['#f8bf31', '金黄色', 'Golden yellow'],
  ['#faec2a', '黄色', 'Yellow'],
  ['#92c34c', '浅绿色', 'Light green'],
  ['#00a055', '绿色', 'Green'],
  ['#00a69c', '青绿色', 'Teal'],
  ['#02a8e1', '天蓝色', 'Sky blue'],
  ['#1370b7', '蓝色', 'Blue'],
  ['#572e93', '紫色', 'Purple'],
  ['#a12d64', '紫红色', 'Magenta'],
]
