import { type FunctionalComponent, h } from 'vue'
import { drawCell, type DisplayStyle } from './cellDrawings'

/** What stands in the cell of an element or of a series. */
const CellPicture: FunctionalComponent<{ id: string; displayStyle: DisplayStyle; scale: number }> = ({ id, displayStyle, scale }) =>
  h('svg', { width: '100%', height: '100%', 'aria-hidden': true }, drawCell(id, displayStyle, scale))

CellPicture.props = ['id', 'displayStyle', 'scale']

export default CellPicture
