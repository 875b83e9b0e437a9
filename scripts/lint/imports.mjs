import { existsSync, readdirSync } from 'node:fs'
import { dirname, join, relative, resolve, sep } from 'node:path'

const root = resolve(import.meta.dirname, '../..')
const pathInside = (path) => relative(root, path).split(sep)

/** The folder of a workspace package: "@teaching/webmine" is apps/webmine. */
const folders = ['apps', 'packages', '.']
const folderOf = (name) => folders.map((folder) => join(root, folder, name)).find((path) => existsSync(join(path, 'package.json')))

function findTarget(file, specifier) {
  if (specifier.startsWith('.')) return resolve(dirname(file), specifier)
  return specifier.startsWith('@teaching/') ? folderOf(specifier.split('/')[1]) : undefined
}

/** Calls back with the place of each import, written or awaited, and the path that it names in the repository. */
const watchImports = (context, check) => {
  const visit = ({ source }) => {
    const target = typeof source?.value === 'string' && findTarget(context.filename, source.value)
    const message = target && check(pathInside(context.filename), pathInside(target))
    if (message) context.report({ node: source, message })
  }
  return { ImportDeclaration: visit, ImportExpression: visit, ExportNamedDeclaration: visit, ExportAllDeclaration: visit }
}

/** Apps stand alone on the packages, and packages on one another. */
const oneWay = {
  create: (context) => watchImports(context, ([area, name], [targetArea, targetName]) => {
    if (!['apps', 'packages'].includes(area) || targetArea === 'packages') return
    if (area === 'apps' && targetArea === 'apps' && targetName === name) return
    return area === 'apps'
      ? 'An app imports only packages. What a second app needs moves there.'
      : 'A package imports only packages: apps and the platform stand on them.'
  }),
}

/**
 * A folder with pages is a feature. What another folder needs of it moves to a folder of its own, named after its
 * subject. Only by its routes do others reach its pages, routes may name those of others, and tests may look anywhere.
 */
const ownFeature = {
  create: (context) => watchImports(context, ([area, app, source, folder, ...path], [targetArea, , , targetFolder, ...targetPath]) => {
    if (area !== 'apps' || source !== 'src' || targetArea !== 'apps' || !targetPath.length || folder === targetFolder || /^routes\.ts$|\.test\.ts$/.test(path.at(-1)) || targetPath.at(-1) === 'routes') return
    if (isFeature(join(root, 'apps', app, 'src', targetFolder))) {
      return `"${targetFolder}" is a feature: what others need of it moves to a folder named after its subject.`
    }
  }),
}

/** In the teacher space the client tells refusals, but nothing of a dead line or a plain error. */
const toldFailure = {
  create: (context) => watchImports(context, (_path, [, name]) =>
    (name === 'failure-log' && context.filename.endsWith('.vue')
      ? 'Nobody reads the log: `runForTeacher` tells what a press has failed to do, `useLoaded` with `LoadFailure` what a screen lacks.'
      : undefined)),
}

/** Pages that each watch for the next teacher by themselves: one always forgets. */
const nextTeacher = {
  create: (context) => ({
    ImportSpecifier(node) {
      if (node.imported.name !== 'useTeacherKey' || /App\.vue$|\.test\.ts$/.test(context.filename)) return
      context.report({ node, message: 'App.vue begins each page anew for the next teacher, unless its route says `outlastsTeacher`.' })
    },
  }),
}

const features = new Map()
function isFeature(folder) {
  if (!features.has(folder)) features.set(folder, readdirSync(folder).some((name) => name === 'routes.ts' || name.endsWith('Page.vue')))
  return features.get(folder)
}

export default { meta: { name: 'own' }, rules: { 'one-way': oneWay, 'own-feature': ownFeature, 'told-failure': toldFailure, 'next-teacher': nextTeacher } }
