import { type ChapterNode, type Id, isSame } from '../records'

/** The ids from the root of the tree down to a chapter; none when it isn't there. */
export function chapterPath(chapters: ChapterNode[], wanted: Id): Id[] {
  for (const { id, children = [] } of chapters) {
    if (isSame(id, wanted)) return [id]
    const below = chapterPath(children, wanted)
    if (below.length) return [id, ...below]
  }
  return []
}

/** Where a textbook opens: on the first section of its first chapter. */
export function firstChapter([first]: ChapterNode[]): ChapterNode | undefined {
  return first?.children?.[0] ?? first
}
