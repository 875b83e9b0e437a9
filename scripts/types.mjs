import { existsSync, readdirSync } from 'node:fs'
import { basename, join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { installPackages, root } from './install.mjs'
import { runNode } from './runNode.mjs'

/** Each has types of its own, since the apps' page globals differ. */
const projects = ['apps', 'packages']
  .flatMap((folder) => readdirSync(join(root, folder)).map((name) => `${folder}/${name}`))
  .concat('platform', 'e2e')
  .filter((folder) => existsSync(join(root, folder, 'tsconfig.json')))

/** Checks all projects, or those that `only` names, and answers for each whether it is fine. Four at a time fit a small machine. */
export async function checkTypes(only = []) {
  const waiting = projects.filter((project) => !only.length || only.includes(basename(project)))
  const results = []
  const worker = async () => {
    for (let project = waiting.shift(); project; project = waiting.shift()) {
      const { code, told } = await runNode(['vue-tsc/bin/vue-tsc.js', '--noEmit', '-p', project])
      if (code !== 0) console.log(`  types of ${project}:\n${told}`)
      results.push(code === 0)
    }
  }
  await Promise.all([1, 2, 3, 4].map(worker))
  return results
}

// `npm run types`, `npm run types -- webtool platform`
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  installPackages()
  const results = await checkTypes(process.argv.slice(2))
  console.log(results.length ? `  ${results.filter(Boolean).length} of ${results.length} are fine` : `  There are ${projects.map((project) => basename(project)).join(', ')}`)
  if (!results.length || results.includes(false)) process.exit(1)
}
