import type { PoemKind, PoemRecord } from '../services'

/** A line as it is being written. Each kind of poem has a text of its own. */
export interface PoemLine {
  id: number
  text: Record<PoemKind, string>
  placeholder: Record<PoemKind, string>
  translationText: string
}

const examples: Record<PoemKind, string>[] = [
  { shi: '范例：床前明月光，', other: '范例：明月几时有？' },
  { shi: '疑是地上霜。', other: '把酒问青天。' },
  { shi: '举头望明月，', other: '不知天上宫阙，' },
  { shi: '低头思故乡。', other: '今夕是何年。' },
]

let lineCount = 0

export function newLine(placeholder: PoemLine['placeholder'] = { shi: '', other: '' }): PoemLine {
  return { id: ++lineCount, text: { shi: '', other: '' }, placeholder, translationText: '' }
}

export function newLines(): PoemLine[] {
  return examples.map((example) => newLine(example))
}

/** Puts pasted lines in from one line on. Empty lines are filled, the others move down. */
export function spreadLines(lines: PoemLine[], index: number, kind: PoemKind, texts: string[]): PoemLine[] {
  const spread = [...lines]
  texts.forEach((text, offset) => {
    const place = index + offset
    if (offset > 0 && spread[place]?.text[kind] !== '') spread.splice(place, 0, newLine())
    spread[place]!.text[kind] = text
  })
  return spread.at(-1)!.text[kind] ? [...spread, newLine()] : spread
}

/** The lines of a pasted text. Many pages part all of them by empty ones, which mean nothing then. */
export function readLines(text: string): string[] {
  const lines = text.trim().split(/\r?\n/).map((line) => line.trim())
  const arePartedAll = lines.every((line, index) => !line || !lines[index + 1])
  return arePartedAll ? lines.filter(Boolean) : lines
}

export function newPoem(): PoemRecord {
  return {
    title: '',
    author: '',
    dictId: undefined,
    authorIntroduce: '',
    introduce: '',
    content: '',
    translation: '',
    wiki: '',
    layout: '',
    kind: 'shi',
    foreword: '',
    annotation: '',
  }
}

/** The poem with its lines put in. Verse drops empty lines; in other forms they part the stanzas. */
export function completePoem(poem: PoemRecord, lines: PoemLine[]): PoemRecord {
  const texts = lines.map(({ text }) => text[poem.kind])
  return {
    ...poem,
    content: (poem.kind === 'shi' ? texts.filter(Boolean) : texts).join('\r\n'),
    translation: lines.map(({ translationText }) => translationText).join(''),
  }
}
