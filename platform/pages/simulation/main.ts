/*
 * Shows the one simulation whose number ends the address, or a notice if there is none. The
 * catalogue entry's thumbnail name leads to the scene, and show builds the title, canvas and
 * sliders for it. The sliders write into a shared array of values, which the paint loop reads anew
 * on each animation frame.
 */
import '../page.css'
import './simulation.css'
import { simulationCatalogue } from '../../../apps/webtool/src/simulations/simulationCatalogue.ts'
import { height, Pen, width } from './Pen.ts'
import { scenes } from './scenes/index.ts'

/** One simulation, by the number that stands last in the address. The whiteboard's window shows it in a frame. */
const id = Number(location.pathname.split('/').at(-1))
const simulation = simulationCatalogue
  .flatMap(({ course }) => course)
  .flatMap(({ simulations }) => simulations)
  .flatMap(({ content }) => content)
  .find((candidate) => candidate.id === id)
/**
 * The scene's key must equal the thumbnail's name without .png, so renaming one means renaming
 * both.
 */
const scene = simulation && scenes[simulation.fileThumbnail.replace('.png', '')]
const main = document.querySelector('main')!

if (simulation && scene) show(simulation.title, scene)
else main.innerHTML = '<p class="notice">没有这个仿真实验</p>'

function show(title: string, { sliders, draw }: NonNullable<typeof scene>): void {
  document.title = title
  const heading = document.createElement('h1')
  heading.textContent = title
  const canvas = document.createElement('canvas')
  const panel = document.createElement('form')
  const values = sliders.map(([, , , start]) => start)
  panel.append(...sliders.map(([name, min, max, start, unit = ''], index) => {
    const label = document.createElement('label')
    const output = document.createElement('output')
    // The order matters: a range input fits its value to the current limits and step, so value
    // comes last.
    const input = Object.assign(document.createElement('input'), { type: 'range', min, max, step: stepOf(min, max, start), value: start })
    const tell = () => {
      values[index] = Number(input.value)
      output.textContent = `${input.value} ${unit}`
    }
    input.addEventListener('input', tell)
    label.append(name, input, output)
    tell()
    return label
  }))
  main.replaceChildren(heading, canvas, panel)

  const context = canvas.getContext('2d')!
  const pen = new Pen(context)
  const started = performance.now()
  const paint = (now: number) => {
    const scale = canvas.clientWidth * devicePixelRatio / width
    // The canvas stores whole pixels, and resizing wipes it, so differences of up to one pixel are
    // left alone.
    if (Math.abs(canvas.width - width * scale) > 1) Object.assign(canvas, { width: width * scale, height: height * scale })
    context.setTransform(scale, 0, 0, scale, 0, 0)
    const [first = 0, second = 0, third = 0, fourth = 0] = values
    // The old frame is not cleared here, so a scene must first cover the whole field.
    draw(pen, (now - started) / 1000, first, second, third, fourth)
    requestAnimationFrame(paint)
  }
  requestAnimationFrame(paint)
}

/** Whole numbers where the scene has only such. */
function stepOf(...numbers: number[]): number {
  // Limits 0.1 and 1 with start 0.5 give steps of 0.01.
  if (numbers.some((number) => number % 1)) return Math.max(...numbers) > 3 ? 0.1 : 0.01
  return 1
}
