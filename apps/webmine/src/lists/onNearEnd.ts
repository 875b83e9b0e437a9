import { throttle } from 'lodash-es'

/** A scroll handler that loads more when a list comes near its end; it looks once in an interval. */
export function onNearEnd(loadMore: () => unknown, distancePx: number, intervalMs: number): (event: Event) => void {
  return throttle(({ target }: Event) => {
    const { scrollTop, clientHeight, scrollHeight } = target as HTMLElement
    if (scrollHeight - scrollTop - clientHeight <= distancePx) loadMore()
  }, intervalMs)
}
