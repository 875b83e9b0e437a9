/*
 * Gives a list or a detail page one function that carries out a command on a pack. Sharing and
 * quoting are handed to the caller's callbacks, while likes and favourites are toggled by a
 * request here. The pack itself is never written to: new values go out through `change`, and only
 * after the request has succeeded.
 */
import { AccessRecordType, addUserAccessRecord, delUserAccessRecord } from '../../resourceShare/shareAttentionApi'
import { runForTeacher } from '../../shell/http/runForTeacher'
import type { ListedPack } from './listedPack'

export type PackCommand = 'share' | 'like' | 'favorite' | 'reference'

/**
 * `isSet` and `total` name the fields of a pack that hold the teacher's own mark and the count of
 * all marks.
 */
const marks = {
  like: { accessType: AccessRecordType.like, isSet: 'checkOrNotLike', total: 'likeTotal' },
  favorite: { accessType: AccessRecordType.favorite, isSet: 'checkOrNotCollect', total: 'collectTotal' },
} as const

interface PackActionsOptions {
  schoolId: string
  share: (pack: ListedPack) => void
  quote: (pack: ListedPack) => void
  change: (pack: ListedPack, changes: Partial<ListedPack>) => void
}

/** What can be done with a pack, in the list and on its own page. */
export function usePackActions({ schoolId, share, quote, change }: PackActionsOptions) {
  /** Likes and favourites that are on their way, as "like 8001": a quick second press would count twice. */
  const running = new Set<string>()

  async function mark(pack: ListedPack, command: keyof typeof marks): Promise<void> {
    const key = `${command} ${pack.id}`
    if (running.has(key)) return
    running.add(key)
    const { accessType, isSet, total } = marks[command]
    // The present state picks the direction: a set mark is deleted and counted down, an unset one
    // is added and counted up.
    const wasSet = Number(pack[isSet]) > 0
    const step = wasSet ? -1 : 1
    const send = wasSet ? delUserAccessRecord : addUserAccessRecord
    const isDone = await runForTeacher(`${command} a pack`, () => send({ foreignId: pack.id, accessType, schoolId }))
    // From an unset mark with a total of 4, the changes are 1 and 5. A failed request changes
    // nothing on the page.
    if (isDone) change(pack, { [isSet]: Number(pack[isSet]) + step, [total]: Number(pack[total]) + step })
    running.delete(key)
  }

  return function act(pack: ListedPack, command: PackCommand): void {
    if (command === 'share') share(pack)
    else if (command === 'reference') quote(pack)
    else void mark(pack, command)
  }
}
