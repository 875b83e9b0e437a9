/*
 * Checks the parts of the drawing board that work without a canvas: the steps of a page, the
 * colour wheel's geometry and blending, the catalogue of pictures and their place on the sheet.
 * The expected numbers are worked out from the constants in those modules, so a change there has
 * to be followed here.
 */
import { expect, it } from 'vitest'
import { blend, isRotaDirection, knobAngle, placeKnob, type Rgb } from './colorWheel'
import { createPage, saveStep, shownPictures, undoStep } from './pages'
import { paintings, PaintingType } from './paintings/catalogue'
import { placePainting } from './paintings/placePainting'

it('takes steps back for good', () => {
  const page = createPage<string>()
  // Undoing on an empty page must leave the index at -1.
  undoStep(page)
  saveStep(page, ['one'])
  saveStep(page, ['one', 'two'])
  undoStep(page)
  expect(shownPictures(page)).toEqual(['one'])
  saveStep(page, ['one', 'three'])
  undoStep(page)
  undoStep(page)
  expect([page.chIndex, shownPictures(page)]).toEqual([-1, []])
})

it.each([0, 90, 180, 270])('tells which way the wheel turns, from %i degrees on', (start) => {
  // Degrees run clockwise from the top. The pointer is 35 from the centre, and placeKnob draws it
  // in to 20.
  const knobAt = (degrees: number) => {
    const angle = ((start + degrees) * Math.PI) / 180
    return placeKnob({ x: 41 + 35 * Math.sin(angle), y: 41 - 35 * Math.cos(angle) }, { x: 41, y: 21 })
  }
  // Both knobs lie within one quadrant. From 0 degrees on, their angles to the horizontal are 70
  // and 30, and a falling angle means clockwise there.
  const [earlier, later] = [knobAt(20), knobAt(60)]
  expect(Math.hypot(later.x - 41, later.y - 41)).toBeCloseTo(20)
  expect(isRotaDirection(later, knobAngle(later), knobAngle(earlier))).toBe(true)
  expect(isRotaDirection(earlier, knobAngle(earlier), knobAngle(later))).toBe(false)
})

it('blends a colour into another without passing it', () => {
  let color: Rgb = [255, 4, 9]
  color = blend(color, [0, 5, 10])
  expect(color).toEqual([253, 5, 10])
  // Red needs 127 steps from 253 to 0, so the remaining ones show that the colour stays at its
  // target.
  for (let step = 0; step < 200; step++) color = blend(color, [0, 5, 10])
  expect(color).toEqual([0, 5, 10])
})

it('has a drawing for each of the 72 colouring pictures, in the order of the book', () => {
  // Only the keys are used, so no drawing is loaded.
  const drawings = import.meta.glob('./paintings/pictures/*.svg')
  expect(paintings.map(({ iconName }) => `./paintings/pictures/${iconName}.svg`).toSorted()).toEqual(Object.keys(drawings).toSorted())
  expect(paintings).toHaveLength(72)
  expect(paintings.find(({ id }) => id === 18)).toEqual({
    id: 18, iconName: 'plant4', title: '幸运草', paintingType: PaintingType.plant, width: 560, height: 528,
  })
})

it('places a picture above the tools, and makes it smaller only where the window is too low', () => {
  const ostrich = paintings[3]!
  expect(placePainting(ostrich, { width: 1920, height: 1080 })).toEqual({ width: 415, height: 672, left: 752.5, top: 258 })
  // The room is 720 - 150 - 16 = 554, less than the 672 of the picture, so it shrinks to that
  // height and lies between 16 and 570.
  const onLowWindow = placePainting(ostrich, { width: 1280, height: 720 })
  expect([onLowWindow.top, onLowWindow.top + onLowWindow.height]).toEqual([16, 570])
})
