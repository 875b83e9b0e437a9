/** The name of before is still there, and who opens the dialog or comes by key writes a new one. A press means a place in it. */
export function selectName({ target }: Event): void {
  const field = target as HTMLInputElement
  if (!field.matches(':active')) field.select()
}
