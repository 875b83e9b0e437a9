/**
 * For changes that go one after the other: of two requests at once to the same path the client would cancel the first.
 * `const inLine = createLine()`, `inLine(() => defHttp.post({ url: '/plans', data }))`
 */
export function createLine(): <Result>(work: () => Promise<Result>) => Promise<Result> {
  let last: Promise<unknown> = Promise.resolve()
  return (work) => {
    const turn = last.then(work)
    last = turn.catch(() => {})
    return turn
  }
}
