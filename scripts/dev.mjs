import { spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { build } from './build.mjs'
import { installPackages, root } from './install.mjs'

const app = process.argv[2] ?? ''
if (!app || !existsSync(join(root, 'apps', app))) {
  console.error('Which app? For example: npm run dev -- webmine')
  process.exit(1)
}
installPackages()
// The app itself reloads live; only the hosts and the whiteboards need their build.
if (!(await build({ only: ['none'] }))) process.exit(1)
spawn(process.execPath, ['--import', 'tsx', 'platform/server/main.ts'], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, DEVELOP: app },
}).on('exit', (code) => process.exit(code ?? 0))
