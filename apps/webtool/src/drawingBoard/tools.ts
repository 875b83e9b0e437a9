/** The tools in the order of their buttons. `width` is where the slider starts at each choice of the tool. */
export const tools = {
  Shade: { icon: 'drawing_pencil', text: 'artboard.pencil', brushOpts: { width: 1, opacity: 0.1, shadeDistance: 1000 } },
  ink: { icon: 'drawing_writing_brush', text: 'artboard.writingBrush', brushOpts: { width: 30, opacity: 1 } },
  MarkerBrush: { icon: 'drawing_painting_brush', text: 'artboard.paintingBrush', brushOpts: { width: 30, opacity: 1 } },
  myMarker: { icon: 'drawing_eraser', text: 'artboard.eraser', brushOpts: { width: 30 } },
} as const

export type ToolKey = keyof typeof tools

export const colors = [
  '#333333', '#ffffff', '#ea2a2e', '#f06a31', '#f29734', '#f8bf31', '#faec2a',
  '#92c34c', '#00a055', '#00a69c', '#02a8e1', '#1370b7', '#572e93', '#a12d64',
]
