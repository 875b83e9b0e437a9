/** Not by `instanceof`: inside the teacher space the elements of the lesson plans come from another window. */
export function targetOf({ target }: Event): Element | null {
  return target && 'closest' in target ? target as Element : null
}
