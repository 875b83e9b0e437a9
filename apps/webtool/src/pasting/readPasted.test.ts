import { expect, it } from 'vitest'
import { readPasted } from './readPasted'

it.each([
  ['remarks', `<p><a style='mso-comment-reference:L_1'>分饼</a><span class=MsoCommentReference><a href="#_msocom_1">[L1]</a></span>。</p><div style='mso-element:comment-list'><div style='mso-element:comment'><a href="#_msoanchor_1">[L1]</a>再说清楚</div></div>`, '分饼。'],
  ['hidden answers', `<p>1+2=<span style='display:none;mso-hide:all'>3</span></p>`, '1+2='],
])('leaves %s of a Word document where they are', (_case, html, text) => {
  expect(readPasted(html, () => '').pasted.textContent).toBe(text)
})

it('takes no links to places within a Word document', () => {
  const { pasted } = readPasted('<p>燕子<a href="#_ftn1">[1]</a>，<a href="https://school.example/">学校</a></p>', () => '')
  expect([...pasted.querySelectorAll('a')].map(({ textContent }) => textContent)).toEqual(['学校'])
  expect(pasted.textContent).toBe('燕子[1]，学校')
})
