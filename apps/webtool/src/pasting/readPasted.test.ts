/*
 * Runs short pieces of copied markup through readPasted as a whole, so each result comes from all
 * its steps in their order, not from one reader alone. The checks look at the returned body: its
 * text, its elements in document order, or its exact markup. A change in one step can therefore
 * break a case that seems to be about another.
 */
import { expect, it } from 'vitest'
import { readPasted } from './readPasted'

it.each([
  ['remarks', `<p><a style='mso-comment-reference:L_1'>分饼</a><span class=MsoCommentReference><a href="#_msocom_1">[L1]</a></span>。</p><div style='mso-element:comment-list'><div style='mso-element:comment'><a href="#_msoanchor_1">[L1]</a>再说清楚</div></div>`, '分饼。'],
  ['hidden answers', `<p>1+2=<span style='display:none;mso-hide:all'>3</span></p>`, '1+2='],
])('leaves %s of a Word document where they are', (_case, html, text) => {
  expect(readPasted(html, () => '').pasted.textContent).toBe(text)
})

/**
 * The level comes from the inches alone, as floor(inches * 2 + 0.5): .25 gives 1 and .75 gives 2.
 */
const slideEntry = (inches: string, kind: string, sign: string, text: string) =>
  `<p style='margin-left:${inches}in;text-indent:-.25in'><span><span style='mso-special-format:${kind};font-family:Arial'>${sign}</span></span><span>${text}</span></p>`

it('makes lists of the entries on a slide', () => {
  const { pasted } = readPasted(`<div>${slideEntry('.25', 'bullet', '•', '折')}${slideEntry('.75', 'bullet', '•', '涂')}${slideEntry('.25', 'numbullet', '1.', '说')}</div>`, () => '')
  // The first entry holds the list of the second one, hence one inner item and both texts. The
  // number is on level 1 again but of another kind, so its list follows the first.
  expect([...pasted.querySelectorAll('li')].map((item) => [item.closest('ul,ol')!.localName, item.querySelectorAll('li').length, item.textContent]))
    .toEqual([['ul', 1, '折涂'], ['ul', 0, '涂'], ['ol', 0, '说']])
})

it('takes no links to places within a Word document', () => {
  const { pasted } = readPasted('<p>燕子<a href="#_ftn1">[1]</a>，<a href="https://school.example/">学校</a></p>', () => '')
  expect([...pasted.querySelectorAll('a')].map(({ textContent }) => textContent)).toEqual(['学校'])
  expect(pasted.textContent).toBe('燕子[1]，学校')
})

it('takes a real picture although its page has another one for later, and a list with the letters that answers name', () => {
  // With 3000 letters this is beyond the 2000 characters up to which a data address counts as a
  // placeholder.
  const real = `data:image/png;base64,${'A'.repeat(3000)}`
  const { pasted } = readPasted(`<img src="${real}" data-src="/later.png"><img src="data:image/gif;base64,R0lG" data-src="/now.png">
    <p style='mso-list:l0 level1 lfo1'><span style='mso-list:Ignore'>A<span>&nbsp; </span></span>甲</p>`, () => '')
  expect([...pasted.querySelectorAll('img')].map((picture) => picture.getAttribute('src'))).toEqual([real, '/now.png'])
  expect(pasted.querySelector('p')!.textContent).toBe('A 甲')
})

it('ends a table where the writing ends, though its cells reach to the end of the sheet', () => {
  // The second row ends at column 2, as its wide cell is empty and goes; the title has words, so
  // it stays and shrinks to 2.
  const { pasted } = readPasted('<table><tr><td colspan="16384">成绩</td></tr><tr><td>姓名</td><td>语文</td><td colspan="16382"></td></tr></table>', () => '')
  expect([...pasted.querySelectorAll('td')].map((cell) => [cell.textContent, cell.colSpan])).toEqual([['成绩', 2], ['姓名', 1], ['语文', 1]])
})

it('keeps the letter of an option, and the number of a question, in the line of its words', () => {
  const { pasted } = readPasted('<span>A、</span><div class="safe-html">3画</div>B：<div class="safe-html"><p>4画</p><p>5画</p></div>全部<div class="safe-html">容易</div>2、<div class="question-body"><p class="safe-html">天</p></div>', () => '')
  // The label moves into the innermost first paragraph, so the texts of the outer and the inner
  // element both begin with it. "全部" is no label and stays outside.
  expect([...pasted.querySelectorAll('div, p')].map(({ textContent }) => textContent)).toEqual(['A、3画', 'B：4画5画', 'B：4画', '5画', '容易', '2、天', '2、天'])
})

it.each([
  '<p><br class="Apple-interchange-newline">先量</p>',
  '<article><p>先量</p><footer></footer></article><article><div><p></p></div></article>',
  '<p>先量</p><section></section>',
  '<p>先量</p><blockquote></blockquote>',
  '<p>先量</p><p><span></span></p>',
])('takes nothing of the lines above and below what was chosen: %s', (html) => {
  const { pasted } = readPasted(`${html}<br class="Apple-interchange-newline">`, () => '')
  expect([...pasted.querySelectorAll('p,section,blockquote,br')].map(({ textContent }) => textContent)).toEqual(['先量'])
})

// Both empty elements stand before the last words, and only what comes behind those may be
// dropped.
it.each(['<p>I<span> </span>am</p>', 'I<p></p>am'])('keeps what parts words: %s', (html) => {
  expect(readPasted(html, () => '').pasted.innerHTML).toBe(html)
})
