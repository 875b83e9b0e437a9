/**
 * What is answered within the limit; after it what `otherwise` gives, or nothing. An answer or a failure that comes
 * later still changes nothing.
 */
export async function inTime<Answer, Other = undefined>(
  answer: Answer | PromiseLike<Answer>,
  limitMs: number,
  otherwise: () => Other = () => undefined as Other,
): Promise<Answer | Other> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise<void>((resolve) => { timer = setTimeout(resolve, limitMs) })
  try {
    return await Promise.race([answer, limit.then(otherwise)])
  } finally {
    clearTimeout(timer)
  }
}
