/*
 * Readies packages and build before the server starts; a server ended by a signal has code null,
 * answered as 0.
 */
import { spawn } from 'node:child_process'
import { build } from './build.mjs'
import { installPackages, root } from './install.mjs'

installPackages()
if (!(await build())) process.exit(1)
spawn(process.execPath, ['--import', 'tsx', 'platform/server/main.ts'], { cwd: root, stdio: 'inherit' })
  .on('exit', (code) => process.exit(code ?? 0))
