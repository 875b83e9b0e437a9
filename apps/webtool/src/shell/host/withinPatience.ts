const patienceMs = 5000

/** What the host answers, or nothing once it has taken too long. */
export function withinPatience<Answer>(answer: Answer | Promise<Answer>): Promise<Answer | undefined> {
  const limit = new Promise<undefined>((resolve) => { setTimeout(resolve, patienceMs) })
  return Promise.race([answer, limit])
}
