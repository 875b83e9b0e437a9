/*
 * Installs the packages, builds the apps together with an empty page, and runs the benchmark with
 * the arguments given here. A failed build stops it with code 1.
 */
import { spawn } from 'node:child_process'
import { build } from './build.mjs'
import { findChromium, installPackages, root } from './install.mjs'

installPackages()
const env = { ...process.env, CHROMIUM: findChromium() }
if (!(await build({ bench: true }))) process.exit(1)
spawn(process.execPath, ['--import', 'tsx', 'e2e/bench/main.ts', ...process.argv.slice(2)], { cwd: root, stdio: 'inherit', env })
  .on('exit', (code) => process.exit(code ?? 0))
