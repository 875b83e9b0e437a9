import { intersectionWith, isEqual, isPlainObject, mergeWith, unionWith } from 'lodash-es'

const mergeArrays = {
  replace: (_target: unknown[], source: unknown[]) => source,
  concat: (target: unknown[], source: unknown[]) => [...target, ...source],
  union: (target: unknown[], source: unknown[]) => unionWith(target, source, isEqual),
  intersection: (target: unknown[], source: unknown[]) => intersectionWith(target, source, isEqual),
}

export type ArrayStrategy = keyof typeof mergeArrays

/** A new record of both, the source winning; the strategy decides where both hold a list. */
export function deepMerge<T extends object>(target: T | undefined, source: object | undefined, strategy: ArrayStrategy = 'replace'): T {
  const merge = mergeArrays[strategy]
  if (!merge) throw new Error(`Unknown merge array strategy: ${String(strategy)}`)
  if (!source) return target as T
  if (!target) return source as T
  return mergeWith({}, target, source, (own: unknown, other: unknown) => {
    if (Array.isArray(other)) return Array.isArray(own) ? merge(own, other) : [...other]
    // Files, forms and other objects with a nature of their own stay what they are.
    return typeof other === 'object' && other !== null && !isPlainObject(other) ? other : undefined
  }) as T
}
