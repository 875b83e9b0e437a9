import { computed, reactive } from 'vue'

/** Says what is wrong with a field, in words or by their key; "" when nothing is. */
export type Check = () => string

/**
 * The messages beside the fields of a form. One appears when its field is checked and wrong, and stays until the
 * field is right. `translate` turns keys into words.
 */
export function useChecks<Field extends string>(checks: Record<Field, Check>, translate = (text: string) => text) {
  const wrong = reactive(new Set<string>())
  const errors = computed(() => Object.fromEntries(
    Object.entries<Check>(checks).map(([field, findFault]) => [field, (wrong.has(field) && translate(findFault())) || '']),
  ) as Record<Field, string>)

  /** Tells whether all of them are right. */
  function check(...fields: Field[]): boolean {
    for (const field of fields) {
      if (checks[field]()) wrong.add(field)
      else wrong.delete(field)
    }
    return fields.every((field) => !wrong.has(field))
  }

  return { errors, check, reset: () => wrong.clear() }
}
