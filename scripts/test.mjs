/*
 * Runs type checks, lint and unit tests side by side, then the build, then the browser tests,
 * which are skipped when the build fails. Each step adds to one shared `count`, whose failures
 * decide the exit code.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build } from './build.mjs'
import { findChromium, installPackages } from './install.mjs'
import { runNode } from './runNode.mjs'
import { checkTypes } from './types.mjs'

installPackages()
const chromium = findChromium()
const reports = mkdtempSync(join(tmpdir(), 'test-'))
const count = { passed: 0, failed: 0 }

heading('Types, lint and unit tests')
await Promise.all([
  checkTypes().then((results) => results.forEach(tally)),
  lint(),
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

async function lint() {
  const { code, told } = await runNode(['oxlint/bin/oxlint'])
  if (code !== 0) console.log(`  lint:\n${told}`)
  tally(code === 0)
}

/**
 * Takes the numbers from the JSON report, while the console text is for people. Three failed tests
 * add 3, whatever the exit code; a crash that leaves no report reads as 0 and 0, and its exit code
 * adds 1.
 */
async function tests(name, args) {
  const report = join(reports, `${name}.json`)
  const { code, told } = await runNode(['vitest/vitest.mjs', 'run', ...args, '--reporter=default', '--reporter=json', `--outputFile=${report}`], { env: { CHROMIUM: chromium } })
  console.log(told)
  const { numPassedTests = 0, numFailedTests = 0 } = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {}
  count.passed += numPassedTests
  // A run can fail without a failed test: a file that doesn't load, an error that nobody caught.
  count.failed += numFailedTests || (code === 0 ? 0 : 1)
}

/**
 * A lint run, a build or one project's type check weighs as much as a single test.
 */
function tally(fine) {
  count[fine ? 'passed' : 'failed'] += 1
}

function heading(text) {
  console.log(`\n${text}`)
}
