/**
 * Merges option objects, deeply or one level, into the first object given and returns that object.
 * The deep form walks nested objects and arrays, making new ones where the target has none.
 */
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
    // Arrays merge by index: [3] merged into [0, 5] changes only the first place and gives [3, 5].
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
  // Sources that are undefined, null or plain values are passed over.
  for (const source of sources.filter(isMergeable)) {
    if (deep) merge(target, source, 0)
    else Object.assign(target, source)
  }
  return target
}

export const commonUtils = { extend }
