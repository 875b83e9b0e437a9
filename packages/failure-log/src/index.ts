/**
 * Writes a failure to the log by name, message, HTTP status and code only: the error object of an HTTP
 * client carries the request with its tokens, and a refused reply may carry some too.
 */
export function logFailure(action: string, error: unknown): void {
  console.error(`${action}:`, describeFailure(error))
}

/** The harmless part of a failure, as one line. */
export function describeFailure(error: unknown): string {
  if (typeof error === 'string') return error
  if (typeof error !== 'object' || error === null) return String(error)
  const { name, message, status, response, code, msg } = error as Record<string, unknown>
  const parts = [
    name,
    message ?? msg,
    label('status', status ?? (response as { status?: unknown } | undefined)?.status),
    label('code', code),
  ]
  return parts.filter((part) => typeof part === 'string' && part !== '').join(', ') || 'unknown failure'
}

function label(name: string, value: unknown): string | undefined {
  return typeof value === 'string' || typeof value === 'number' ? `${name} ${value}` : undefined
}
