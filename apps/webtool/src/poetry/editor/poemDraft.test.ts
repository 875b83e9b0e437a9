import { expect, it } from 'vitest'
import type { PoemKind } from '../services'
import { completePoem, newLine, newPoem } from './poemDraft'

it.each<[PoemKind, string]>([
  ['shi', '床前明月光，\r\n疑是地上霜。'],
  ['other', '床前明月光，\r\n\r\n疑是地上霜。'],
])('joins the lines of the kind "%s" with their translations', (kind, content) => {
  const lines = [['床前明月光，', '月光洒在床前，'], ['', ''], ['疑是地上霜。', '好像一层白霜。']].map(([text, translationText]) =>
    ({ ...newLine(), text: { shi: '', other: '', [kind]: text }, translationText: translationText! }))
  expect(completePoem({ ...newPoem(), kind }, lines)).toMatchObject({ content, translation: '月光洒在床前，好像一层白霜。' })
})
