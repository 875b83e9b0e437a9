import type { Language } from 'element-plus/es/locale/index'

/** Nested texts. */
export interface MessageTree {
  [key: string]: string | MessageTree
}

/** A language's texts by namespace, with the texts of the kit of controls. */
export type LanguagePack = Record<string, MessageTree>

type Modules = Record<string, { default?: MessageTree }>

export function assemblePack(code: string, modules: Modules, kit: Language): LanguagePack {
  return { ...mergeLangModules(Object.entries(modules), code), elementLocale: JSON.parse(JSON.stringify(kit)) as MessageTree }
}

/** Folds the modules of one language into namespaces; a module in a subfolder lands below its namespace. */
export function mergeLangModules(modules: [path: string, module: { default?: MessageTree }][], folder = 'lang'): LanguagePack {
  const pack: LanguagePack = {}
  for (const [path, module] of modules) {
    const inside = path.replace(`./${folder}/`, '').replace(/^\.\//, '')
    const [namespace, ...below] = inside.slice(0, Math.max(0, inside.lastIndexOf('.'))).split('/')
    if (!namespace) continue
    const tree = module.default ?? {}
    if (!below.length) {
      pack[namespace] = tree
      continue
    }
    let target: MessageTree = (pack[namespace] ??= {})
    for (const name of below.slice(0, -1)) target = (target[name] ??= {}) as MessageTree
    target[below.at(-1)!] = tree
  }
  return pack
}
