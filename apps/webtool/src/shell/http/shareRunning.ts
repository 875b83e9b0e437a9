/**
 * Lets callers that ask for the same thing at once share one request; two of them would cancel each other:
 * `const loadSubjects = shareRunning(() => defHttp.get({ url: '/subjects' }))`
 */
export function shareRunning<Args extends unknown[], Result>(run: (...args: Args) => Promise<Result>): (...args: Args) => Promise<Result> {
  const running = new Map<string, Promise<Result>>()
  return (...args) => {
    const key = JSON.stringify(args)
    const shared = running.get(key) ?? run(...args).finally(() => running.delete(key))
    running.set(key, shared)
    return shared
  }
}
