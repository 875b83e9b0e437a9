/**
 * Builds a form body from named fields: undefined is skipped, while 0 and empty text are sent.
 */
export type FormFields = Record<string, string | number | Blob | undefined>

export function toFormData(fields: FormFields): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) form.append(name, value instanceof Blob ? value : String(value))
  }
  return form
}
