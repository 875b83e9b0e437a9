/*
 * Ties the canvas to the reactive state that the board's controls show. Strokes reported by the
 * canvas become steps of the current page, while undoing and changing pages read the steps and
 * hand them back to the canvas to show. The canvas exists only once the component is mounted, so
 * the returned functions must not be called earlier.
 */
import type { FabricObject } from 'fabric'
import { computed, onBeforeUnmount, onMounted, ref, shallowReactive, type ShallowRef, watch } from 'vue'
import { DrawingCanvas } from './DrawingCanvas'
import { packPictures } from './packPictures'
import { createPage, saveStep, shownPictures, undoStep } from './pages'
import { colors, type ToolKey, tools } from './tools'

/**
 * Shallow, so that Vue doesn't wrap the canvas objects in proxies. Pushing to historyList goes
 * unnoticed; the change of chIndex is what triggers updates.
 */
const newPage = () => shallowReactive(createPage<FabricObject>())

/** The drawing with its pages and the tool in the child's hand. All of it ends with the window. */
export function useArtboard(element: Readonly<ShallowRef<HTMLCanvasElement | null>>) {
  let canvas: DrawingCanvas

  const beActive = ref<ToolKey>('Shade')
  const ActiveColor = ref(colors[0]![0])
  const brushWidth = ref<number>(tools.Shade.brushOpts.width)

  const pageHistory = shallowReactive([newPage()])
  const currentPage = ref(1)
  const allPage = computed(() => pageHistory.length)
  // Pages count from 1, the array from 0.
  const currentPageObj = computed(() => pageHistory[currentPage.value - 1]!)

  onMounted(() => {
    // The page is looked up at each save, so a stroke goes to the page that is current at that
    // moment.
    canvas = new DrawingCanvas(element.value!, (strokes) => saveStep(currentPageObj.value, strokes))
    chooseTool(beActive.value)
  })
  onBeforeUnmount(() => void canvas.dispose())

  /** Each choice, also of the tool in hand, starts at the tool's own width. */
  function chooseTool(key: ToolKey): void {
    beActive.value = key
    canvas.chooseTool(key, ActiveColor.value)
    brushWidth.value = tools[key].brushOpts.width
  }

  // Runs only when the number changes: going from ink to MarkerBrush, both 30, doesn't call it.
  watch(brushWidth, (width) => canvas.setBrushWidth(width))

  function changeColor(color: string): void {
    ActiveColor.value = color
    canvas.setBrushColor(color)
  }

  function undo(): void {
    canvas.finishStroke()
    undoStep(currentPageObj.value)
    canvas.show(shownPictures(currentPageObj.value))
  }

  function showPage(number: number): void {
    // Comes before the page changes, as a step saved later would land on the new page.
    canvas.finishStroke()
    const left = shownPictures(currentPageObj.value)
    // Keeps to the existing pages: going back from page 1 asks for 0 and gets 1.
    currentPage.value = Math.min(Math.max(number, 1), allPage.value)
    canvas.show(shownPictures(currentPageObj.value))
    // Packed after the new page is shown, because packing skips strokes that are still on a
    // canvas.
    packPictures(left)
  }

  function addPage(): void {
    // Added first, or the limit in showPage would hold the old last page.
    pageHistory.push(newPage())
    showPage(allPage.value)
  }

  return {
    beActive, ActiveColor, brushWidth, currentPage, allPage, currentPageObj,
    chooseTool, changeColor, undo, addPage,
    previousPage: () => showPage(currentPage.value - 1),
    nextPage: () => showPage(currentPage.value + 1),
    getCanvas: () => canvas,
  }
}
