import { spawn } from 'node:child_process'
import { build } from './build.mjs'
import { findChromium, installPackages, root } from './install.mjs'

installPackages()
const env = { ...process.env, CHROMIUM: findChromium() }
if (!(await build({ bench: true }))) process.exit(1)
spawn(process.execPath, ['--import', 'tsx', 'e2e/bench/main.ts'], { cwd: root, stdio: 'inherit', env })
  .on('exit', (code) => process.exit(code ?? 0))
