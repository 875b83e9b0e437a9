export interface Messages {
  [key: string]: string | Messages
}

/** Puts modules together by their paths: "./zh-CN/auth.json" becomes the entry `auth` of the tree for "zh-CN". */
export function buildMessageTree(modules: Record<string, Messages | undefined>, folder = 'lang'): Messages {
  const tree: Messages = {}
  for (const [path, content = {}] of Object.entries(modules)) {
    const ownPath = path.startsWith(`./${folder}/`) ? path.slice(folder.length + 3) : path.replace(/^\.\//, '')
    const names = ownPath.replace(/\.[^.]*$/, '').split('/')
    const last = names.pop()!
    const parent = names.reduce((node, name) => (node[name] ??= {}) as Messages, tree)
    parent[last] = content
  }
  return tree
}
