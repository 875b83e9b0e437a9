/*
 * Builds one TypeScript program from the sources of all apps and packages, walks each syntax tree
 * and collects the members declared in TypeScript's own library files, along with the selectors
 * given as literals. The result goes to `findKnown`, which tests the entries inside a running page
 * and returns those that its browser has. What is in the maps but not in that answer is what the
 * browser lacks, and the map's value then tells where it is used.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { proxyCreateProgram } from '@volar/typescript/lib/node/proxyCreateProgram.js'
import { createParsedCommandLine, createVueLanguagePlugin } from '@vue/language-core'
import type { Page } from 'playwright-core'
import ts from 'typescript'

const root = join(import.meta.dirname, '../..')

/** What our code asks of the browser, each with a file that does so. */
export interface Asked {
  /** By the type that has them: "AbortSignal.reason", "ArrayConstructor.from", ".fetch". */
  members: Map<string, string>
  /**
   * By the text of the selector. As in `members`, a later file replaces an earlier one, so one
   * place stands for all.
   */
  selectors: Map<string, string>
}

/** Asks the type checker, as a name alone doesn't tell whose it is. */
export function askedOfBrowser(): Asked {
  const program = createProgram()
  const checker = program.getTypeChecker()
  const members = new Map<string, string>()
  const selectors = new Map<string, string>()

  for (const file of program.getSourceFiles().filter(({ fileName }) => !fileName.includes('node_modules') && !fileName.endsWith('.d.ts'))) {
    const place = file.fileName.slice(root.length + 1)
    const note = (symbol: ts.Symbol | undefined) => {
      const declared = symbol?.declarations?.find((one) => /typescript\/lib\/lib\./.test(one.getSourceFile().fileName))
      // The name alone is no key: `from` of `Array` becomes "ArrayConstructor.from", while a
      // global such as `fetch` has no owner and becomes ".fetch".
      if (declared) members.set(`${ownerOf(declared)}.${symbol!.name}`, place)
    }
    const visit = (node: ts.Node): void => {
      if (ts.isPropertyAccessExpression(node)) note(checker.getSymbolAtLocation(node.name))
      // Destructuring has no property access to look at. For `{ clipboard: c }` the name asked for
      // is `clipboard`, not the local `c`.
      if (ts.isBindingElement(node) && ts.isObjectBindingPattern(node.parent)) note(checker.getTypeAtLocation(node.parent).getProperty((node.propertyName ?? node.name).getText()))
      if (ts.isNewExpression(node) || ts.isCallExpression(node)) note(checker.getSymbolAtLocation(node.expression))
      if (ts.isCallExpression(node) && ts.isPropertyAccessExpression(node.expression) && /^(matches|closest|querySelector(All)?)$/.test(node.expression.name.text)) {
        for (const argument of node.arguments) {
          const type = checker.getTypeAtLocation(argument)
          // Goes by type, so `open ? '.a' : '.b'` gives both selectors. An argument that is merely
          // a `string` gives none.
          for (const one of type.isUnion() ? type.types : [type]) if (one.isStringLiteral()) selectors.set(one.value, place)
        }
      }
      ts.forEachChild(node, visit)
    }
    visit(file)
  }
  return { members, selectors }
}

function createProgram(): ts.Program {
  // All apps in one program: the types of their page globals clash, but those of the browser are the same.
  const { options, vueOptions } = createParsedCommandLine(ts, ts.sys, join(root, 'apps/webtool/tsconfig.json'))
  const plugins = { languagePlugins: [createVueLanguagePlugin<string>(ts, options, vueOptions, (id) => id)] }
  const files = ['apps', 'packages'].flatMap((folder) => readdirSync(join(root, folder)).flatMap((name) =>
    ts.sys.readDirectory(join(root, folder, name, 'src'), ['.ts', '.vue'])))
  const rootNames = files.filter((name) => !name.includes('.test.'))
  return proxyCreateProgram(ts, ts.createProgram, () => plugins)({ rootNames, options, host: ts.createCompilerHost(options) })
}

/**
 * Static members stand either in an interface already named like `ArrayConstructor` or in the type
 * literal of a `declare var`. The second gets the same ending here, as `findKnown` tells static
 * members by it.
 */
function ownerOf({ parent }: ts.Node): string {
  if (ts.isInterfaceDeclaration(parent)) return parent.name.text
  return ts.isTypeLiteralNode(parent) && ts.isVariableDeclaration(parent.parent) ? `${parent.parent.name.getText()}Constructor` : ''
}

/** What of it the page's browser has. */
export function findKnown(page: Page, { members, selectors }: Asked): Promise<string[]> {
  // This function runs in the page and can't reach anything outside itself, so the keys go along
  // as plain arrays.
  return page.evaluate(([names, wanted]) => {
    const types = new Map(Object.getOwnPropertyNames(window).flatMap((name) => {
      const type: unknown = Reflect.get(window, name)
      return typeof type === 'function' ? [[name, type as typeof Object]] : []
    }))
    const prototypes = [...types.values()].map(({ prototype }) => prototype).filter(Boolean)
    // Some members stand on the objects alone.
    const objects = [window, crypto, console, document.body.style, new Error(), new Intl.NumberFormat(), new Intl.PluralRules()]

    const knows = (name: string) => {
      const [owner = '', member = ''] = name.split('.')
      const type = types.get(owner.replace(/Constructor$/, ''))
      if (type && owner.endsWith('Constructor')) return member in type
      // Parts of interfaces have no type of their own here.
      const places = type?.prototype ? [type.prototype, ...objects.filter((one) => one instanceof type)] : [...objects, ...prototypes]
      // `in` finds a getter without calling it. Reading the member from a bare prototype would
      // often throw.
      return places.some((place) => member in place)
    }
    return [...names.filter(knows), ...wanted.filter((selector) => {
      try {
        // An unsupported selector throws. One that merely matches nothing returns null and counts
        // as known.
        document.querySelector(selector)
        return true
      } catch {
        return false
      }
    })]
  }, [[...members.keys()], [...selectors.keys()]] as const)
}
