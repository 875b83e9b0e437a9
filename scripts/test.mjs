import { spawn } from 'node:child_process'
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build } from './build.mjs'
import { findChromium, installPackages, root } from './install.mjs'

installPackages()
const chromium = findChromium()
const reports = mkdtempSync(join(tmpdir(), 'test-'))
const count = { passed: 0, failed: 0 }

const projects = ['apps', 'packages']
  .flatMap((folder) => readdirSync(join(root, folder)).map((name) => `${folder}/${name}`))
  .concat('platform', 'e2e')
  .filter((folder) => existsSync(join(root, folder, 'tsconfig.json')))

heading('Types, lint and unit tests')
await Promise.all([
  types(),
  check('lint', 'node_modules/oxlint/bin/oxlint', []),
  tests('unit', ['--config', 'vitest.config.ts']),
])

heading('Builds')
const built = await build()
tally(built)

if (built) {
  heading('Main roads in a real browser')
  await tests('roads', ['--config', 'e2e/vitest.config.ts'])
}

rmSync(reports, { recursive: true })
console.log(`\n${count.passed} passed, ${count.failed} failed`)
process.exit(count.failed ? 1 : 0)

/** Each project has types of its own, since the apps' page globals differ. Four at a time fit a small machine. */
async function types() {
  const waiting = [...projects]
  const worker = async () => {
    for (let project = waiting.shift(); project; project = waiting.shift()) {
      await check(`types of ${project}`, 'node_modules/vue-tsc/bin/vue-tsc.js', ['--noEmit', '-p', project])
    }
  }
  await Promise.all([1, 2, 3, 4].map(worker))
}

async function check(name, script, args) {
  const { code, told } = await run(script, args)
  if (code !== 0) console.log(`  ${name}:\n${told}`)
  tally(code === 0)
}

async function tests(name, args) {
  const report = join(reports, `${name}.json`)
  const { code, told } = await run('node_modules/vitest/vitest.mjs', ['run', ...args, '--reporter=default', '--reporter=json', `--outputFile=${report}`])
  console.log(told)
  const { numPassedTests = 0, numFailedTests = 0 } = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {}
  count.passed += numPassedTests
  // A run can fail without a failed test: a file that doesn't load, an error that nobody caught.
  count.failed += numFailedTests || (code === 0 ? 0 : 1)
}

async function run(script, args) {
  const child = spawn(process.execPath, [script, ...args], { cwd: root, env: { ...process.env, CHROMIUM: chromium } })
  let told = ''
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => { told += text })
  const code = await new Promise((resolve) => { child.on('close', resolve) })
  return { code, told }
}

function tally(fine) {
  count[fine ? 'passed' : 'failed'] += 1
}

function heading(text) {
  console.log(`\n${text}`)
}
