/*
 * Lays one object's entries over another's, descending only where both hold a plain record;
 * elsewhere the source's value replaces the target's, even when it is undefined.
 */
import { isPlainRecord } from '@teaching/merging'

export { mergeWithArrayStrategy } from '@teaching/merging'

/** Merges the source into the target in place. */
export function deepMerge<Target extends object>(target: Target, source: object): Target {
  const into = target as Record<string, unknown>
  for (const [name, value] of Object.entries(source)) {
    const own = into[name]
    if (isPlainRecord(own) && isPlainRecord(value)) deepMerge(own, value)
    else into[name] = value
  }
  return target
}
