import type { Exchange } from '../../exchange.ts'
import type { Teacher } from '../../store/accounts.ts'

const dayMs = 24 * 60 * 60 * 1000
const daysOfScope: Record<string, number> = { 1: 1, 2: 7, 3: 30 }

/** The address of the share page, which says all that the page needs: what is shared, by whom, the code and the end. */
export function shareLink({ query, origin }: Exchange, teacher: Teacher): string {
  const days = daysOfScope[query.get('timeScope') ?? '']
  const code = query.get('algorithmType') === '2' ? query.get('pwd') || Math.random().toString(36).slice(2, 6).toUpperCase().padEnd(4, 'K') : ''
  const fields = [
    query.get('id'), teacher.userId, query.get('resType') ?? 1, code, days ? Date.now() + days * dayMs : 0, 0,
    query.get('superiorsId') ?? 0, query.get('chapterId') ?? 0, query.get('terminalType') ?? 1,
  ]
  const share = Buffer.from(fields.join('/')).toString('base64')
  return `${origin.replace('://webmine.', '://webtool.')}/#/share?share=${encodeURIComponent(share)}`
}
