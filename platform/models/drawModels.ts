/*
 * Makes the files of all catalogued models in the browser and returns them by path. For each model
 * it builds the geometry, writes it as FBX, paints the textures and then photographs the result.
 * The previews come last because they load the model and first texture just made.
 */
import { mergeGeometries } from 'three/examples/jsm/utils/BufferGeometryUtils.js'
import { modelCatalogue, modelCategories } from '../../apps/webtool/src/models/modelCatalogue.ts'
import { ModelScene } from '../../apps/webtool/src/models/ModelScene.ts'
import { type Colour, fieldOf, palette } from './parts.ts'
import { planetParts, planets } from './planets.ts'
import { shapes } from './shapes.ts'
import { writeFbx } from './writeFbx.ts'

/** What the maps hold that the viewer doesn't need: no shadow, no light, no shine, no relief. */
const plainMaps: Record<string, string> = { AO: '#ffffff', Emissive: '#000000', MaskMap: '#00ff00', Normal: '#8080ff' }

function paint(width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): string {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  draw(canvas.getContext('2d')!)
  return canvas.toDataURL('image/png')
}

const paintPalette = () => paint(64, 64, (context) => {
  for (const [name, colour] of Object.entries(palette)) {
    const { column, row, columns } = fieldOf(name as Colour)
    context.fillStyle = colour
    // The colours share a square grid: with 4 columns a field is 16 pixels wide, and column 1, row
    // 2 starts at 16, 32.
    context.fillRect(column * 64 / columns, row * 64 / columns, 64 / columns, 64 / columns)
  }
})

/** All files of all models, by their paths: text as it is, pictures as data addresses. */
export async function drawModels(): Promise<Record<string, string>> {
  const files: Record<string, string> = {}
  for (const { categoryId } of modelCategories) {
    for (const { name, modelFilePath, textures, previewImages } of modelCatalogue(Number(categoryId))) {
      // The folder that holds the model file picks its form, as `mars` in `models/mars/a.fbx`. A
      // folder that is no planet must have an entry in `shapes`, or the call below throws.
      const folder = modelFilePath.split('/').at(-2)!
      const planet = planets[folder]
      // Viewers begin at the back.
      const geometry = mergeGeometries(planet ? planetParts(planet) : shapes[folder]!()).rotateY(Math.PI)
      // Textures carry the names of model, material and map.
      const material = textures[0]!.split('_').at(-2)!
      files[modelFilePath] = writeFbx(name, material, geometry)
      for (const address of textures) {
        // The letters between the last underscore and `.png`, so `A_B_Normal.png` gives `Normal`.
        const map = /([A-Za-z]+)\.png$/.exec(address)![1]!
        // One flat colour needs only 4 by 4 pixels; any other map gets the planet's surface or the
        // palette.
        if (plainMaps[map]) files[address] = paint(4, 4, (context) => { context.fillStyle = plainMaps[map]!; context.fillRect(0, 0, 4, 4) })
        else files[address] = planet ? paint(1024, 512, (context) => planet.paint(context, 1024, 512)) : paintPalette()
      }
      // Taken one after another, since each photograph replaces the content of the page's body.
      for (const address of previewImages) files[address] = await photograph(files[modelFilePath]!, files[textures[0]!]!)
    }
  }
  return files
}

async function photograph(model: string, texture: string): Promise<string> {
  const container = document.createElement('div')
  container.style.cssText = 'width: 372px; height: 206px'
  // Drops the container of the photograph before.
  document.body.replaceChildren(container)
  const scene = new ModelScene(container)
  scene.renderer.setClearColor('#e9f2fb')
  await scene.load({ modelFilePath: URL.createObjectURL(new Blob([model])), textures: [texture] })
  // Gives the scene time to draw what it has loaded before the canvas is read.
  await new Promise((resolve) => { setTimeout(resolve, 300) })
  const picture = scene.renderer.domElement.toDataURL('image/png')
  // Only after the picture has been read from the renderer's canvas.
  scene.dispose()
  return picture
}
