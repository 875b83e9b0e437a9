import type { AddressInfo } from 'node:net'
import { chromium } from 'playwright-core'
import { createPlatform } from '../../platform/server/createPlatform.ts'
import { benchUploads } from '../../packages/uploads/bench/benchUploads.ts'
import { benchDriveList } from './benchDriveList.ts'
import { measureStart } from './coldStart.ts'

/** Each app's first screen, and the control with which it becomes usable. */
const screens = [
  { name: 'Sign-in', app: 'weblogin', route: '', usable: 'button' },
  { name: 'Teacher space', app: 'webmine', route: '', usable: 'nav, aside' },
  { name: 'Calculator', app: 'webtool', route: '#/calculator', usable: 'button' },
  { name: 'Class management', app: 'webtoolclassmanagement', route: '', usable: 'button' },
  { name: 'Formula', app: 'webformulatool', route: '?device=pc', usable: 'button' },
]

const platform = await createPlatform()
await new Promise<void>((resolve) => { platform.listen(0, resolve) })
const { port } = platform.address() as AddressInfo
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || undefined })
const address = (app: string, route = '') => `http://${app}.windows.localhost:${port}/${route}`

const empty = await measureStart(browser, address('empty'), '.ready')
row('Cold start, against an empty page', 'times as long', 'gzipped')
row('  Empty page', '1.00', `${empty.gzippedKb.toFixed(0)} kB`)
for (const { name, app, route, usable } of screens) {
  const start = await measureStart(browser, address(app, route), usable)
  row(`  ${name}`, (start.usableMs / empty.usableMs).toFixed(2), `${start.gzippedKb.toFixed(0)} kB`)
}

row('')
row('A folder of 5,000 files', 'longest gap in frames')
await fetch(`http://localhost:${port}/control/demo/switch/fillDrive`, { method: 'POST', body: JSON.stringify({ files: 5000 }) })
const drive = await browser.newPage({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
for (const { name, longestGap } of await benchDriveList(drive, address('webmine', '#/creation/home'))) row(`  ${name}`, String(longestGap))

row('')
row('Uploads, against one plain PUT', 'times as long')
for (const { name, ratio } of await benchUploads(await browser.newPage(), address('webmine'))) row(`  ${name}`, ratio.toFixed(2))

await browser.close()
platform.closeAllConnections()
platform.close()

function row(...cells: string[]): void {
  console.log(cells[0]!.padEnd(44), ...cells.slice(1).map((cell) => cell.padStart(14)))
}
