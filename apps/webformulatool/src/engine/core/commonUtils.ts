type Members = Record<string, unknown>

/** Deeper objects are shared by source and target. */
const MAX_COPY_DEEP = 10

function isMergeable(value: unknown): value is Members {
  return typeof value === 'object' && value !== null
}

function merge(target: Members, source: Members, depth: number): void {
  for (const [name, value] of Object.entries(source)) {
    if (!isMergeable(value) || depth >= MAX_COPY_DEEP) {
      target[name] = value
      continue
    }
    const held = target[name]
    const into = isMergeable(held) ? held : ((Array.isArray(value) ? [] : {}) as Members)
    merge(into, value, depth + 1)
    target[name] = into
  }
}

function extend<Target extends object>(deep: true, target: Target, ...sources: unknown[]): Target
function extend<Target extends object>(target: Target, ...sources: unknown[]): Target
function extend(...values: unknown[]): unknown {
  const deep = values[0] === true
  const [target, ...sources] = deep ? values.slice(1) : values
  if (!isMergeable(target)) throw new Error('Utils: extend, target can not be empty')
  for (const source of sources.filter(isMergeable)) {
    if (deep) merge(target, source, 0)
    else Object.assign(target, source)
  }
  return target
}

/** A callback that gives false stops the visit. */
function each<Value>(
  collection: readonly Value[] | Record<string, Value>,
  callback: (value: Value, key: number | string, collection: unknown) => unknown,
): void {
  const entries: [number | string, Value][] = Array.isArray(collection)
    ? collection.map((value: Value, index): [number, Value] => [index, value])
    : Object.entries(collection)
  for (const [key, value] of entries) {
    if (callback(value, key, collection) === false) return
  }
}

export const commonUtils = {
  extend,
  each,
  contains: (parent: Node, node: Node | null): boolean => parent.contains(node),
  getRect: (element: Element): DOMRect => element.getBoundingClientRect(),
  isArray: (value: unknown): value is unknown[] => Array.isArray(value),
  isString: (value: unknown): value is string => typeof value === 'string',
  proxy: <Args extends unknown[], Result>(operation: (...args: Args) => Result, receiver: unknown) =>
    operation.bind(receiver) as (...args: Args) => Result,
}
