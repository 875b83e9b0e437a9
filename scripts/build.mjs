import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { parseEnv } from 'node:util'
import { installPackages, root } from './install.mjs'
import { runNode } from './runNode.mjs'

const apps = ['weblogin', 'webmine', 'webtool', 'webtoolclassmanagement', 'webformulatool']

/** An app that is built once more in some modes, with a few settings of its own on top of the mode's. */
const variants = [
  { app: 'webtoolclassmanagement', variant: 'earlier', settings: '.env.earlier', modes: ['platform', 'production'] },
  { app: 'weblogin', variant: 'testing', settings: '.env.platform-testing', modes: ['platform'] },
  { app: 'webmine', variant: 'testing', settings: '.env.platform-testing', modes: ['platform'] },
]

/** What a deployment gets in `dist`: its folder, and where the build lies. */
const deployments = {
  production: { ...Object.fromEntries(apps.map((app) => [app, `${app}/dist/production`])), 'webtoolclassmanagement/earlier': 'webtoolclassmanagement/dist/production-earlier' },
  testing: { webtestlogin: 'weblogin/dist/testing', webtestmine: 'webmine/dist/testing' },
}

/** What can be built: its folder, the folders it is made from, its output, and the arguments and settings of the build. */
function targets(mode, bench) {
  const packages = join(root, 'packages')
  const empty = join(root, 'e2e/bench/empty')
  const target = (app, variant, settings) => {
    const folder = join(root, 'apps', app)
    const output = join(folder, 'dist', variant ? `${mode}-${variant}` : mode)
    const env = settings && parseEnv(readFileSync(join(folder, settings), 'utf8'))
    return { name: variant ? `${app} (${variant})` : app, app, folder, sources: [folder, packages], output, args: ['--mode', mode, '--outDir', output], env }
  }
  return [
    ...(bench ? [{ name: 'empty page', folder: empty, sources: [empty, packages], output: join(empty, 'dist', mode), args: ['--mode', mode] }] : []),
    ...apps.map((app) => target(app)),
    ...variants.filter(({ modes }) => modes.includes(mode) && !bench).map(({ app, variant, settings }) => target(app, variant, settings)),
    ...['page', 'whiteboard', 'pages'].map((part) => {
      const folder = join(root, 'platform')
      const sources = [join(folder, 'hosts'), join(folder, 'whiteboard'), join(folder, 'pages'), packages]
      return { name: `platform ${part}`, folder, sources, output: join(folder, 'dist', part), args: ['-c', `vite.${part}.config.ts`] }
    }),
  ]
}

/** Builds what has changed since its last build; `only` names a few apps. Answers whether all went well. */
export async function build({ mode = 'platform', only = [], bench = false } = {}) {
  const due = targets(mode, bench).filter(({ app, sources, output }) => {
    if (only.length && app && !only.includes(app)) return false
    const stamp = join(output, '.built')
    return !existsSync(stamp) || Math.max(...sources.map(newest)) > statSync(stamp).mtimeMs
  })
  const results = await Promise.all(due.map(run))
  return results.every(Boolean)
}

async function run({ name, folder, output, args, env }) {
  const started = Date.now()
  // An app may be built twice at a time, each time into a folder of its own.
  const { code, told } = await runNode(['vite/bin/vite.js', 'build', '--bypass-lock', '--logLevel', 'warn', ...args], { cwd: folder, env })
  const seconds = ((Date.now() - started) / 1000).toFixed(1)
  console.log(code === 0 ? `  built ${name} in ${seconds} s` : `  ${name} does not build:\n${told}`)
  if (code !== 0) return false
  mkdirSync(output, { recursive: true })
  writeFileSync(join(output, '.built'), '')
  return true
}

/** Puts the builds together as a deployment copies them. Builds of other modes stay beside them. */
function deploy(mode) {
  for (const [name, output] of Object.entries(deployments[mode] ?? {})) {
    const source = join(root, 'apps', output)
    if (!existsSync(source)) continue
    rmSync(join(root, 'dist', name), { recursive: true, force: true })
    cpSync(source, join(root, 'dist', name), { recursive: true, filter: (path) => !path.endsWith('.built') })
  }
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
  if (!(await build({ mode, only }))) process.exit(1)
  deploy(mode)
}
