import { expect, it } from 'vitest'
import { readPasted } from './readPasted'

it.each([
  ['remarks', `<p><a style='mso-comment-reference:L_1'>分饼</a><span class=MsoCommentReference><a href="#_msocom_1">[L1]</a></span>。</p><div style='mso-element:comment-list'><div style='mso-element:comment'><a href="#_msoanchor_1">[L1]</a>再说清楚</div></div>`, '分饼。'],
  ['hidden answers', `<p>1+2=<span style='display:none;mso-hide:all'>3</span></p>`, '1+2='],
])('leaves %s of a Word document where they are', (_case, html, text) => {
  expect(readPasted(html, () => '').pasted.textContent).toBe(text)
})

const slideEntry = (inches: string, kind: string, sign: string, text: string) =>
  `<p style='margin-left:${inches}in;text-indent:-.25in'><span><span style='mso-special-format:${kind};font-family:Arial'>${sign}</span></span><span>${text}</span></p>`

it('makes lists of the entries on a slide', () => {
  const { pasted } = readPasted(`<div>${slideEntry('.25', 'bullet', '•', '折')}${slideEntry('.75', 'bullet', '•', '涂')}${slideEntry('.25', 'numbullet', '1.', '说')}</div>`, () => '')
  expect([...pasted.querySelectorAll('li')].map((item) => [item.closest('ul,ol')!.localName, item.querySelectorAll('li').length, item.textContent]))
    .toEqual([['ul', 1, '折涂'], ['ul', 0, '涂'], ['ol', 0, '说']])
})

it('takes no links to places within a Word document', () => {
  const { pasted } = readPasted('<p>燕子<a href="#_ftn1">[1]</a>，<a href="https://school.example/">学校</a></p>', () => '')
  expect([...pasted.querySelectorAll('a')].map(({ textContent }) => textContent)).toEqual(['学校'])
  expect(pasted.textContent).toBe('燕子[1]，学校')
})
