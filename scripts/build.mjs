import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readdirSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { installPackages, root } from './install.mjs'

const apps = ['weblogin', 'webmine', 'webtool', 'webtoolclassmanagement', 'webformulatool']

/** What can be built: its folder, the folders it is made from, its output and the arguments of the build. */
function targets(mode, bench) {
  const packages = join(root, 'packages')
  const empty = join(root, 'e2e/bench/empty')
  return [
    ...(bench ? [{ name: 'empty page', folder: empty, sources: [empty, packages], output: join(empty, 'dist', mode), args: ['--mode', mode] }] : []),
    ...apps.map((app) => {
      const folder = join(root, 'apps', app)
      return { name: app, folder, sources: [folder, packages], output: join(folder, 'dist', mode), args: ['--mode', mode] }
    }),
    ...['page', 'whiteboard', 'pages'].map((part) => {
      const folder = join(root, 'platform')
      const sources = [join(folder, 'hosts'), join(folder, 'whiteboard'), join(folder, 'pages'), packages]
      return { name: `platform ${part}`, folder, sources, output: join(folder, 'dist', part), args: ['-c', `vite.${part}.config.ts`] }
    }),
  ]
}

/** Builds what has changed since its last build; `only` names a few apps. Answers whether all went well. */
export async function build({ mode = 'platform', only = [], bench = false } = {}) {
  const due = targets(mode, bench).filter(({ name, sources, output }) => {
    if (only.length && !only.includes(name) && apps.includes(name)) return false
    const stamp = join(output, '.built')
    return !existsSync(stamp) || Math.max(...sources.map(newest)) > statSync(stamp).mtimeMs
  })
  const results = await Promise.all(due.map(run))
  return results.every(Boolean)
}

async function run({ name, folder, output, args }) {
  const started = Date.now()
  const vite = join(root, 'node_modules/vite/bin/vite.js')
  const child = spawn(process.execPath, [vite, 'build', '--logLevel', 'warn', ...args], { cwd: folder })
  let told = ''
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => { told += text })
  const code = await new Promise((resolve) => { child.on('close', resolve) })
  const seconds = ((Date.now() - started) / 1000).toFixed(1)
  console.log(code === 0 ? `  built ${name} in ${seconds} s` : `  ${name} does not build:\n${told}`)
  if (code !== 0) return false
  mkdirSync(output, { recursive: true })
  writeFileSync(join(output, '.built'), '')
  return true
}

function newest(folder) {
  let latest = 0
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    if (['node_modules', 'dist'].includes(entry.name)) continue
    const path = join(folder, entry.name)
    latest = Math.max(latest, entry.isDirectory() ? newest(path) : statSync(path).mtimeMs)
  }
  return latest
}

// `npm run build`, `npm run build -- production weblogin`
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  installPackages()
  const [mode = 'production', ...only] = process.argv.slice(2)
  process.exit(await build({ mode, only }) ? 0 : 1)
}
