/*
 * Plays a host with several windows, each with its own keeper from keepSession, and checks who
 * renews, follows or ends a session. The tests sign teachers in at the host, change which token
 * the service takes, and press in the windows; the reports list shows which ends reached the host.
 */
import { beforeEach, expect, it } from 'vitest'
import { keepSession, type Session } from './index.ts'

/** A host with its windows. Its services know one session at a time, and whoever reports an end signs it out. */
let host: Session | undefined
let valid: string
let reports: string[]

function signIn(token: string, teacher: string): void {
  host = { token, teacher }
  valid = token
}

/**
 * Each window starts with its own copy of the host's session, so a new sign-in reaches it only
 * through its keeper or tell. One that belongs to its teacher takes nobody else's session until
 * finish is called.
 */
function openWindow({ belongsToTeacher = false } = {}) {
  let held: Session = { ...host! }
  let isBusy = belongsToTeacher
  const keeper = keepSession<Session>({
    held: () => held,
    ask: async () => host && { ...host },
    take: (session) => { if (!isBusy || session.teacher === held.teacher) held = session },
    end({ token }) {
      reports.push(token)
      host = { token: '' }
    },
  })
  /** What a press sends; answers in whose name the service took it. */
  async function press(): Promise<string> {
    // Kept from before the waiting, since renew may replace what the window holds, and the keeper
    // must learn which token was refused.
    const sent = held
    if (sent.token === valid) return String(sent.teacher)
    return await keeper.renew(sent) && held.token === valid ? `${held.teacher} again` : 'refused'
  }
  keeper.hear(held.token)
  return { press, follow: keeper.follow, holds: () => held.token, tell: (session: Session) => { held = session }, finish: () => { isBusy = false } }
}

beforeEach(() => {
  reports = []
  signIn('t1', 'Wang')
})

it('ends a session once, and goes on with the next one in every window', async () => {
  const [plan, drive, books] = [openWindow(), openWindow(), openWindow()]
  valid = ''
  expect(await Promise.all([plan.press(), plan.press(), plan.press()])).toEqual(['refused', 'refused', 'refused'])
  expect(await plan.press()).toBe('refused')
  expect(reports).toEqual(['t1'])
  signIn('t2', 'Wang')
  drive.tell(host!)
  // The window books still holds t1 and has reported nothing itself. Its keeper asks the host
  // first and finds t2, so it goes on with that instead of reporting t1 and signing t2 out.
  expect(await Promise.all([plan.press(), plan.press(), drive.press(), books.press()])).toEqual(['Wang again', 'Wang again', 'Wang', 'Wang again'])
  expect(reports).toEqual(['t1'])
  expect(host?.token).toBe('t2')
  // The next end is another one.
  valid = ''
  expect(await plan.press()).toBe('refused')
  expect(reports).toEqual(['t1', 't2'])
})

it('sends nothing in the name of the next teacher, and leaves that session alone', async () => {
  const [books, plan] = [openWindow(), openWindow({ belongsToTeacher: true })]
  signIn('t2', 'Emily')
  // Both windows sent t1 for Wang. The first now takes over Emily's session, but its refused
  // request must not go again under her name; the second keeps t1.
  expect(await Promise.all([books.press(), plan.press()])).toEqual(['refused', 'refused'])
  expect(await Promise.all([books.press(), plan.press()])).toEqual(['Emily', 'refused'])
  expect(reports).toEqual([])
  signIn('t3', 'Wang')
  expect(await plan.press()).toBe('Wang again')
  signIn('t4', 'Emily')
  // The busy window leaves t4 alone, and the keeper goes back to t3 as the token it knows. That is
  // why the next follow offers t4 again.
  await plan.follow()
  expect(plan.holds()).toBe('t3')
  plan.finish()
  await plan.follow()
  expect(plan.holds()).toBe('t4')
})

it('doesn’t sign out a host that is silent', async () => {
  const window = openWindow()
  valid = ''
  host = undefined
  expect(await window.press()).toBe('refused')
  expect(reports).toEqual([])
})

it('follows the host, but keeps a session of its own until the host has news', async () => {
  const [tool, linked] = [openWindow(), openWindow()]
  // The keeper compares the host's token with the one it heard last, not just with the one held.
  // The host still has t1, so the linked window keeps its own session until t2 appears.
  linked.tell({ token: 'of the address' })
  await Promise.all([tool.follow(), linked.follow()])
  expect([tool.holds(), linked.holds()]).toEqual(['t1', 'of the address'])
  signIn('t2', 'Emily')
  await Promise.all([tool.follow(), linked.follow()])
  expect([tool.holds(), linked.holds()]).toEqual(['t2', 't2'])
})
