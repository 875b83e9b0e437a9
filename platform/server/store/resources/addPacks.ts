/*
 * Fills a world's stores with demo packs, likes, favourites, follows and shares. Packs have to be
 * added first, because likes need their ids and shares look them up among what a teacher has
 * already published. Nothing is random: remainders of ids and positions decide who likes what and
 * which files a pack holds, so only the times move with the present.
 */
import samples from '../../seed/packs.json' with { type: 'json' }
import { type Textbook, textbooks } from '../exercises/curriculum.ts'
import type { Resources } from '../resources.ts'
import { accessKinds } from './AccessRecords.ts'
import { fileFields, type Sample, timeOf } from './addSamples.ts'

const kinds = samples.files as Record<string, Omit<Sample, 'daysAgo'>[]>
const fans = [1001, 1002, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011]

/** Gives the demo teachers homepages with packs, colleagues who like and follow them, and shares that wait. */
export function addPacks(resources: Resources): void {
  const { packs, accessRecords, shares } = resources
  for (const { teacher, subject, grades, rounds, daysAgo } of samples.packs) {
    const books = grades.flatMap((grade) => textbooks.filter(({ path }) => path[1]!.dictName === subject && path[3]!.dictName === grade))
    const chapters = books.flatMap((textbook) => textbook.chapters.flatMap(({ children }) => children.map((chapter) => ({ textbook, chapter }))))
    // Goes through the chapters `rounds` times, each pack 1.7 days older than the one before;
    // without matching chapters no pack is made.
    for (let index = 0; index < rounds * chapters.length; index++) {
      const { textbook, chapter } = chapters[index % chapters.length]!
      const time = timeOf(daysAgo + index * 1.7)
      const pack = packs.add({ ownerId: teacher, textbook, chapter, sharedAt: time, files: filesOf(resources, teacher, textbook, chapter.label, index, time) })
      for (const fan of fans) {
        if (fan === teacher) continue
        // Pack 8001 and teacher 1001 give 25004 % 7 = 0, a like, and below 13006 % 9 = 1, a
        // favourite too.
        if ((pack.id * 3 + fan) % 7 < 3) accessRecords.add(fan, accessKinds.like, pack.id)
        if ((pack.id + fan * 5) % 9 < 2) accessRecords.add(fan, accessKinds.favourite, pack.id)
      }
    }
  }
  for (const [teacher, followed] of Object.entries(samples.follows)) {
    // Reversed because `AccessRecords.of` gives the latest first, which brings back the order of
    // the seed.
    for (const other of followed.toReversed()) accessRecords.add(Number(teacher), accessKinds.favourite, other)
  }
  for (const [receiver, sent] of Object.entries(samples.sentTo)) {
    // `pack` is a position in the teacher's list with the latest first, so 0 means the newest
    // pack, not an id.
    for (const { teacher, pack, comment, daysAgo } of sent) shares.sendPack(packs.of(teacher)[pack]!, teacher, Number(receiver), comment, timeOf(daysAgo))
  }
}

/** Not every pack holds every kind of file. */
function filesOf(resources: Resources, teacher: number, { path }: Textbook, chapter: string, index: number, time: number) {
  const [, { dictName: course }, , { dictName: grade }] = path as [unknown, { dictName: string }, unknown, { dictName: string }]
  const topic = chapter.replace(/^\d+ /, '')
  // One of the first two kinds is kept in any case; others drop out where the sum divides by 3.
  // Index 0 keeps places 0, 1 and 2 but not 3. In `map`, `place` counts only what was kept.
  return kinds[course]!.filter((_kind, place) => place === index % 2 || (index + place) % 3).map((kind, place) => ({
    ...fileFields(kind),
    id: resources.driveOf(teacher).newId(),
    name: `${topic} ${kind.name}`,
    parentId: 0,
    isFolder: false,
    course,
    grade,
    usedTimes: (index * 5 + place * 3) % 14,
    createdAt: time,
    updatedAt: time - place * 7_200_000,
  }))
}
