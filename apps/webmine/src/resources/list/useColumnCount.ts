import { computed, onScopeDispose, ref } from 'vue'

/** Cells a line on windows below 768, 992, 1200 and 1920 pixels, and on wider ones. */
export type CellCounts = [number, number, number, number, number]

/** A list of large pictures for fingers. */
export const touchGrid = { cells: [3, 4, 6, 6, 8] as CellCounts, gap: 20, lineHeight: 156 }
export const touchList = { cells: [1, 1, 1, 1, 1] as CellCounts, gap: 0, lineHeight: 72 }

const widths = [768, 992, 1200, 1920]

export function useColumnCount(layout: () => { cells: CellCounts }) {
  const width = ref(window.innerWidth)
  const measure = () => { width.value = window.innerWidth }
  window.addEventListener('resize', measure)
  onScopeDispose(() => window.removeEventListener('resize', measure))
  return computed(() => layout().cells[widths.filter((limit) => width.value >= limit).length]!)
}
