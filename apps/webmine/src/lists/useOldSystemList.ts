import type { OldReply } from '../shell/http/envelopes'
import { usePagedList } from './usePagedList'

interface OldSystemListOptions<Sent, Row> {
  pageSize: number
  fetchPage: (page: { pageNum: number; pageSize: number }, signal: AbortSignal) => Promise<OldReply<{ list?: Sent[] | null; total: number }>>
  toRow: (sent: Sent) => Row
}

/** A paged list as the old system answers it, ready for `LongList`. */
export function useOldSystemList<Sent, Row extends { id: number | string }>({ pageSize, fetchPage, toRow }: OldSystemListOptions<Sent, Row>) {
  const list = usePagedList<Row>({
    pageSize,
    async fetchPage(pageNum, signal) {
      const { data } = await fetchPage({ pageNum, pageSize }, signal)
      return data && { records: (data.list ?? []).map(toRow), total: data.total, pages: Math.ceil(data.total / pageSize) }
    },
  })
  return { ...list, resources: list.rows, loadResources: list.load }
}
