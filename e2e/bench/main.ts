/*
 * Starts the local platform and one Chromium, runs the benchmarks against them one after another
 * and prints the figures as rows of a table. The steps stand at module level and run from top to
 * bottom: the platform must listen before its port is known, and `turn` puts files, questions or
 * plans into it before the page that shows them is opened. Starts are compared with an empty page,
 * uploads with plain transfers and typing with one frame, while smoothness is given as the longest
 * gap in frames. Names on the command line cut the run short after the chosen starts.
 */
import type { AddressInfo } from 'node:net'
import { chromium } from 'playwright-core'
import { createPlatform } from '../../platform/server/createPlatform.ts'
import { benchCopybook } from './benchCopybook.ts'
import { benchDiagram, largeCircuit, largeEquations } from './benchDiagram.ts'
import { benchDrawing } from './benchDrawing.ts'
import { benchDriveList, benchScrolling } from './benchDriveList.ts'
import { benchDriveUpload } from './benchDriveUpload.ts'
import { benchFormula } from './benchFormula.ts'
import { benchLessonPlans, passage } from './benchLessonPlans.ts'
import { benchComposing, benchPaperPdf, benchPlanPdf } from './benchPaper.ts'
import { benchQuestions } from './benchQuestions.ts'
import { benchUploads } from './benchUploads.ts'
import { compareStart, startOnce } from './coldStart.ts'

/** Each app's first screen, and the control with which it becomes usable. */
const screens = [
  { name: 'Sign-in', app: 'weblogin', route: '', usable: 'button' },
  { name: 'Teacher space', app: 'webmine', route: '', usable: 'nav, aside' },
  { name: 'Workbench', app: 'webmine', route: '#/workbench/index', usable: '.app' },
  { name: 'Calculator', app: 'webtool', route: '#/calculator', usable: 'button' },
  { name: 'Circuits', app: 'webtool', route: '#/physicalMap', usable: '.part' },
  { name: 'Drawing board', app: 'webtool', route: '#/artboard', usable: '.upper-canvas' },
  { name: 'Periodic table', app: 'webtool', route: '#/periodicTable', usable: '.cell' },
  { name: 'Poems', app: 'webtool', route: '#/ancientPoetry', usable: '.poem' },
  { name: 'Charts', app: 'webtool', route: '#/chart', usable: 'td input' },
  { name: 'Question bank', app: 'webtool', route: '#/question-bank', usable: 'article' },
  { name: 'Exercise books', app: 'webtool', route: '#/exercise-book', usable: 'article' },
  { name: 'Courseware picker', app: 'webtool', route: '#/courseware', usable: 'article' },
  { name: 'Textbook picker', app: 'webtool', route: '#/electronicMaterials', usable: '.covers button' },
  { name: 'Video picker', app: 'webtool', route: '#/videoPicker', usable: 'article' },
  { name: '3D model picker', app: 'webtool', route: '#/3dMaterial', usable: 'article' },
  { name: 'Simulation picker', app: 'webtool', route: '#/simulation', usable: 'article' },
  { name: 'Class management', app: 'webtoolclassmanagement', route: '', usable: 'nav button' },
  { name: 'Formula', app: 'webformulatool', route: '?device=pc', usable: '.formula-editor[style*=visible] button' },
]

const platform = await createPlatform()
// Port 0 lets the system choose a free port. The number exists only once the server listens, so
// the port is read after this wait.
await new Promise<void>((resolve) => { platform.listen(0, resolve) })
const { port } = platform.address() as AddressInfo
/**
 * With `||`, an empty CHROMIUM counts as unset, too, and Playwright then looks for its own
 * browser.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || undefined })
/**
 * The app is the first label of the host name. A route brings its own `?` or `#`, since only the
 * slash is added here.
 */
const address = (app: string, route = '') => `http://${app}.windows.localhost:${port}/${route}`

// `npm run bench -- Circuits Formula` compares these starts and nothing else.
const only = process.argv.slice(2)
/**
 * Gives the empty page's own row and runs whatever names are chosen. `compareStart` gets the empty
 * page's address again for its ratios.
 */
const empty = await startOnce(browser, address('empty'), '.ready')
row('Cold start, against an empty page', 'times as long', 'ms', 'gzipped')
row('  Empty page', '1.00', empty.usableMs.toFixed(0), `${empty.gzippedKb.toFixed(0)} kB`)
for (const { name, app, route, usable } of screens) {
  // Names must match exactly, capitals included, and one of two words needs quotes in the shell. A
  // name that matches nothing leaves just the empty page's row.
  if (only.length && !only.includes(name)) continue
  const start = await compareStart(browser, address('empty'), address(app, route), usable)
  row(`  ${name}`, start.ratio.toFixed(2), start.usableMs.toFixed(0), `${start.gzippedKb.toFixed(0)} kB`)
}
// The open browser and the listening server would keep the process alive, so it is ended here
// instead of running down to the closing lines.
if (only.length) process.exit()

row('')
row('A folder of 5,000 files', 'longest gap in frames')
// Awaited before the page opens, so that its first listing already has all the files.
await turn('fillDrive', { files: 5000 })
const drive = await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
for (const { name, longestGap } of await benchDriveList(drive, address('webmine', '#/creation/home'))) row(`  ${name}`, String(longestGap))

row('')
row('An external drive of 2,000 files', 'longest gap in frames')
await turn('fillNetDrive', { kind: 'baidu', files: 2000 })
const netDrive = await benchScrolling(await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } }), address('webmine', '#/cloudSpace/netDrive?bizType=2'))
row(`  ${netDrive.name}`, String(netDrive.longestGap))

row('')
row('A stroke after 300 others', 'longest gap in frames')
const drawing = await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
for (const { name, longestGap } of await benchDrawing(drawing, address('webtool', '#/artboard'))) row(`  ${name}`, String(longestGap))

row('')
row('A stroke in the copybook', 'longest gap in frames')
const copybook = await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
for (const { name, longestGap } of await benchCopybook(copybook, address('webtool', '#/copybook'))) row(`  ${name}`, String(longestGap))

row('')
// `as const` makes each entry a tuple, so name, route and graph keep their own types in the loop.
// As a plain array, each of them could be a string or a graph.
for (const [name, route, graph] of [
  ['A circuit of 200 parts', 'physicalMap', largeCircuit()],
  ['Equations of 200 parts', 'chemicalFormula', largeEquations()],
] as const) {
  row(name, 'longest gap in frames')
  const page = await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
  // `?filename=large` stands before the hash and so belongs to the page's address, not to the
  // route within it.
  for (const { name: step, longestGap } of await benchDiagram(page, address('webtool', `?filename=large#/${route}`), graph)) row(`  ${step}`, String(longestGap))
}

row('')
row('A paper of 50 questions', 'longest gap in frames')
await turn('fillBasket', { questions: 50 })
const paper = await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
// The 50 here must agree with the number of questions put into the basket above.
for (const { name, longestGap } of await benchComposing(paper, address('webtool', '#/exercise-paper?active=0'), 50)) row(`  ${name}`, String(longestGap))
/**
 * Takes the page as `benchComposing` leaves it, so it can't move before that loop.
 */
const paperSheetMs = await benchPaperPdf(paper)
/**
 * The plan is the passage twelve times over. The callback asks the platform's Windows host which
 * downloads it was told to begin and gives the first argument of each call.
 */
const planSheetMs = await benchPlanPdf(await browser.newPage({ locale: 'zh-CN' }), await writePlan(passage.repeat(12)), async () => {
  const host = await (await fetch(`http://localhost:${port}/control/demo/host/Windows`)).json() as { calls: { name: string; args: string[] }[] }
  return host.calls.filter(({ name }) => name === 'BeginDownload').map(({ args }) => args[0]!)
})
// Both times are for one sheet: 300 ms against 200 ms would print 1.50.
row('  a sheet of its PDF, against a lesson plan’s', (paperSheetMs / planSheetMs).toFixed(2))

row('')
row('Uploads, against one plain PUT', 'times as long')
for (const { name, ratio } of await benchUploads(await browser.newPage(), address('webmine'))) row(`  ${name}`, ratio.toFixed(2))

row('')
row('Into an external drive, against its pieces', 'times as long', 'longest gap in frames')
const driveUpload = await benchDriveUpload(await browser.newPage(), address('webmine', '#/upload/example'))
row('  200 MB', driveUpload.ratio.toFixed(2), String(driveUpload.longestGap))

row('')
row('Typing, against one frame', 'a key', 'first text')
for (const { name, ratio } of await benchFormula(await browser.newPage(), address('webformulatool', '?device=pc'))) row(`  ${name}`, ratio.toFixed(2))
/**
 * Gets `writePlan` itself, not a finished address, so the benchmark decides which plans are stored
 * and when.
 */
const plans = await benchLessonPlans(await browser.newPage(), writePlan)
for (const { name, keyRatio, firstTextMs } of plans) row(`  ${name}`, keyRatio.toFixed(2), `${Math.round(firstTextMs)} ms`)

/**
 * The callback counts what the host has been handed so far, which lets the benchmark see the
 * pictures arrive outside the page.
 */
const insertedMs = await benchQuestions(await browser.newPage(), address('webtool', '#/question-bank'), async () => {
  const host = await (await fetch(`http://localhost:${port}/control/demo/host/Windows`)).json() as { handovers: unknown[] }
  return host.handovers.length
})
// The empty cell keeps the time in the second column, below the first texts of the plans.
row('  twenty questions as pictures', '', `${insertedMs} ms`)

await browser.close()
// `close` waits for connections that are still open, so these are dropped first.
platform.closeAllConnections()
platform.close()

/** Keeps a lesson plan and gives the address of its editor. */
async function writePlan(content: string): Promise<string> {
  // The platform chooses the id, so the address can be built only after its answer.
  const { id } = await turn('writePlan', { content }) as { id: number }
  return address('webtool', `#/editor?id=${id}&userId=1001`)
}

/** A switch of the local platform's. */
async function turn(name: string, value: object): Promise<unknown> {
  const reply = await fetch(`http://localhost:${port}/control/demo/switch/${name}`, { method: 'POST', body: JSON.stringify(value) })
  // Some switches may answer without JSON. That counts as undefined, and a caller who needs a
  // value casts it.
  return reply.json().catch(() => undefined)
}

/**
 * The first cell is filled up to 44 characters and the others are set right in 14: '1.00' gets ten
 * spaces before it. A longer cell isn't cut but pushes the rest of its row to the right.
 */
function row(...cells: string[]): void {
  console.log(cells[0]!.padEnd(44), ...cells.slice(1).map((cell) => cell.padStart(14)))
}
