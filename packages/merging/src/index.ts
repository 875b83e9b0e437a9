/**
 * Merges two records into a shallow copy of the target: nested records are merged in the same way
 * with the same strategy, two lists go to `combine`, and other values of the source win unless
 * they are undefined. If one side is falsy, the other comes back itself, not a copy.
 */
type PlainRecord = Record<string, unknown>

export type ArrayStrategy = 'union' | 'intersection' | 'concat' | 'replace'

export function isPlainRecord(value: unknown): value is PlainRecord {
  return Object.prototype.toString.call(value) === '[object Object]'
}

/** A new record from both, with lists combined by the strategy. */
export function mergeWithArrayStrategy<Target, Source>(target: Target, source: Source, strategy: ArrayStrategy = 'replace'): Target & Source {
  if (!source) return target as Target & Source
  if (!target) return source as Target & Source
  const merged: PlainRecord = { ...target }
  for (const [name, value] of Object.entries(source as PlainRecord)) {
    const own = merged[name]
    if (Array.isArray(own) && Array.isArray(value)) merged[name] = combine(own, value, strategy)
    else if (isPlainRecord(own) && isPlainRecord(value)) merged[name] = mergeWithArrayStrategy(own, value, strategy)
    else if (value !== undefined) merged[name] = value
  }
  return merged as Target & Source
}

function combine(target: unknown[], source: unknown[], strategy: ArrayStrategy): unknown[] {
  switch (strategy) {
    case 'union':
      // An entry stays only at the index where its equal is first found: [1, 2] and [2, 3] make 1,
      // 2, 2, 3, and the 2 at index 2 finds index 1 and goes.
      return [...target, ...source].filter((value, index, all) => all.findIndex((other) => isSame(other, value)) === index)
    case 'intersection':
      return target.filter((value) => source.some((other) => isSame(other, value)))
    case 'concat':
      return [...target, ...source]
    case 'replace':
      return source
    default:
      throw new Error(`Unknown merge array strategy: ${String(strategy)}`)
  }
}

function isSame(one: unknown, other: unknown): boolean {
  // Objects are compared by their JSON, so the order of their keys counts.
  return one === other || (typeof one === 'object' && JSON.stringify(one) === JSON.stringify(other))
}
