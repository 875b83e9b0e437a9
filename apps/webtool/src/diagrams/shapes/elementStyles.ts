/*
 * Lays an element's own settings over a style object that the caller hands in, and returns that
 * same object changed. A setting that is empty, zero or missing leaves the value that was there.
 * The outline's steps depend on their order, because later ones read the fill that the first may
 * have set.
 */
import type { LogicFlow } from '@logicflow/core'

type Properties = Record<string, unknown>
type Style = Record<string, unknown>

const dashes: Record<string, string> = { solid: '0', dashed: '3 3', dotted: '1 1' }
const fontKeys = ['fontSize', 'fontFamily', 'lineHeight', 'textAlign', 'fontWeight', 'textDecoration', 'fontStyle']

/** Puts an element's own colours and lines into the style of its outline. */
export function getShapeStyleFuction<Outline extends LogicFlow.CommonTheme>(outline: Outline, properties: Properties): Outline {
  const style = outline as Style
  const { backgroundColor, gradientColor, borderColor, borderWidth, borderStyle } = properties
  if (backgroundColor) style.fill = backgroundColor
  // Compared with the fill as it stands after the line above.
  if (gradientColor && gradientColor !== style.fill) style.fillGradient = gradientColor
  if (borderColor) style.stroke = borderColor
  if (borderWidth) style.strokeWidth = borderWidth
  // Solid gives '0', a text that counts as true, so it replaces a dash already in the style.
  const dash = dashes[String(borderStyle)]
  if (dash) Object.assign(style, { strokeDashArray: dash, strokeDasharray: dash })
  // Comes last so that it overrides borderColor with the final fill.
  if (borderStyle === 'hidden') style.stroke = style.fill
  return outline
}

/** The same for its label. */
export function getTextStyleFunction<Text extends object>(text: Text = {} as Text, properties: Properties): Text {
  const style = text as Style
  if (properties.fontColor) style.color = properties.fontColor
  for (const key of fontKeys) if (properties[key]) style[key] = properties[key]
  return text
}
