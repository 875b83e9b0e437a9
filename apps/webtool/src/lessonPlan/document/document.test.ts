/*
 * Checks the way of a plan from stored or pasted markup into the editor's schema and back to text,
 * along with the filters for pasted looks and addresses. The round trips go through saved, which
 * reads with readPlan and writes with writePlan, so one expected text holds both halves to the
 * same form. Other cases stop at the nodes that were read or call a single function.
 */
import { getSchema } from '@tiptap/core'
import { expect, it } from 'vitest'
import { planExtensions } from '../createPlanEditor'
import { readValue, writeValue } from './cardValue'
import { normalise } from './normalise'
import { filterFontFamily, filterFontSize, filterLineHeight, filterPasted } from './pasteFilter'
import { readPlan } from './readPlan'
import { fileAddress, safeLink, safeSource } from '../../ui/safeAddress'
import { writePlan } from './writePlan'
import { writeText } from './writeText'

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html').body
const schema = getSchema(planExtensions())
const saved = (text: string) => writePlan(readPlan(text, schema))
/**
 * The value needs no escaping in the attribute: encodeURIComponent leaves no double quote,
 * ampersand or angle bracket in it.
 */
const card = (name: string, value: object, type = 'inline') => `<card type="${type}" name="${name}" value="${writeValue(value as Record<string, unknown>)}"></card>`

// The texts already have the form that writePlan gives: attributes in its order, data-indent on
// the lists, a second br behind a break that ends a paragraph. The value "broken" shows that a
// card's text is passed on even if it doesn't decode.
it.each([
  ['paragraphs and headings', '<h1>分数 &lt;一&gt;</h1><p style="text-align: center; line-height: 1.5;">a&nbsp;b<br>c</p><p>d<br><br></p><blockquote><p>q</p></blockquote>'],
  ['marks in marks', '<p><strong>a<em>b</em></strong><span style="color: rgb(255, 0, 0);">c<u>d</u></span><sub>1</sub><sup>2</sup><mark>m</mark><del>x</del><code>y</code></p>'],
  ['a link', '<p><a href="https://school.example/?a=1&amp;b=2" target="_blank">link</a></p>'],
  ['lists with levels', '<ul data-indent="0"><li>a</li></ul><ol start="3" data-indent="1"><li style="text-align: center; list-style-position: inside;">b</li></ol>'],
  ['a task list', `<ul class="task-list" data-indent="0"><li>${card('checkbox', { checked: true, note: 'x' })}done</li><li>${card('checkbox', {})}open</li></ul>`],
  ['cards, known or not, with all they carry', `<p>x${card('custom-appendix', { src: '第1课 "#2".pdf', mode: 2 })}<card type="inline" name="of-tomorrow" data-id="7" data-extra="e" value="broken"></card></p><card type="block" name="hr" value="data:%22%22"></card>`],
])('gives back %s as it was stored', (_case, text) => {
  expect(saved(text)).toBe(text)
})

it('keeps several blanks for readers that would draw one, and lines can still end there', () => {
  expect(saved('<p>首都是（   ）。</p>')).toBe('<p>首都是（&nbsp; &nbsp;）。</p>')
})

it('keeps a table with merged cells, widths and the rest of its card', () => {
  const html = '<table style="width: 300px;"><colgroup><col width="100"><col width="200"></colgroup><tbody><tr><td colspan="2" style="background-color: rgb(1, 2, 3);"><p>a</p></td></tr><tr><td><p>b</p></td><td><p><strong>c</strong></p></td></tr></tbody></table>'
  // The order of the fields matters, since toBe compares character by character: writeTable puts
  // html behind the rest. The 300px are the sum of the two columns, 100 and 200.
  const text = `<card type="block" name="table" editable="true" data-id="t1" value="${writeValue({ overflow: 'x', rows: 2, cols: 2, html })}"></card>`
  expect(saved(text)).toBe(text)
  expect(readPlan(card('table', { rows: 2, cols: 4 }, 'block'), schema).firstChild?.childCount).toBe(2)
})

it('keeps the widths of a table within a cell', () => {
  const inner = '<table><colgroup><col width="120"><col width="80"></colgroup><tbody><tr><td>a</td><td>b</td></tr></tbody></table>'
  const widths: unknown[] = []
  readPlan(card('table', { html: `<table><tbody><tr><td>${inner}</td></tr></tbody></table>` }, 'block'), schema)
    .descendants(({ attrs, type }) => { if (type.name === 'tableCell') widths.push(attrs.colwidth) })
  // The outer cell comes first and stays null: its table has no colgroup of its own and must not
  // take that of the inner one.
  expect(widths).toEqual([null, [120], [80]])
})

it('lets nothing in but the words of a plan', () => {
  const foreign = `<div onclick="x()"><p onmouseover="x()">text<img src="x" onerror="x()"><a href="javascript:x()">link</a></p></div>
    <script>x()</script><iframe src="javascript:x()"></iframe><svg onload="x()"></svg>${card('table', { html: '<table onload="x()"><tr><td><img src=x onerror="x()">cell</td></tr></table>' }, 'block')}`
  // The table's html lies percent-encoded in the card's value, where the pattern below would not
  // find it.
  const text = decodeURIComponent(saved(foreign))
  // The words must survive, or an empty result would pass the last check too.
  expect(text).toContain('text')
  expect(text).toContain('cell')
  expect(text).not.toMatch(/x\(\)|javascript:|onerror|<script|<iframe|<svg/)
})

it('puts no blank lines around an article of a web page', () => {
  // They would come from a paragraph around it.
  expect(normalise(parse('<div><article>a</article></div>')).innerHTML).toBe('<article>a</article>')
})

it('flattens the nested lists of other programs', () => {
  expect(saved('<ul><li>a<ul><li>b</li></ul></li><li>c</li></ul>'))
    .toBe('<ul data-indent="0"><li>a</li></ul><ul data-indent="1"><li>b</li></ul><ul data-indent="0"><li>c</li></ul>')
})

it('copies a text without markup line by line, with the source of its formulas', () => {
  const text = `<h1>方程</h1><ol start="3" data-indent="0"><li>解${card('math', { code: 'x^2=4' })}</li><li>设${card('custom-formula', { data: { data: { body: { formulaSrc: '/f.png', formula: 'x=2' } } } })}</li></ol>
    <ul data-indent="1"><li>a<br>b</li></ul>${card('table', { html: `<table><tr><td><p>姓名</p></td><td><p>甲</p><p>乙</p></td></tr></table>` }, 'block')}<p>&nbsp;&nbsp;print(1)${card('custom-appendix', { name: '导学案.docx' })}${card('mind-map', { data: { text: '分数', children: [{ text: '读' }, { text: '写' }] } })}</p>`
  const plan = readPlan(text, schema)
  // Numbers go on from start, so 3 is followed by 4. A bullet of level 1 gets two blanks in front,
  // cells are parted by a tab, and two paragraphs of one cell by a blank.
  expect(writeText(plan.content)).toBe('方程\n3. 解$x^2=4$\n4. 设x=2\n  • a\nb\n姓名\t甲 乙\n  print(1)导学案.docx分数（读、写）')
  // The heading takes positions 0 to 4 and the first item opens at 4, so 5 to 6 is its one
  // character 解. This piece from within a line comes without the number.
  expect(writeText(plan.slice(5, 6, true).content)).toBe('解')
})

it.each([
  ['a line of no known kind', '<p data-list-line="5">a</p>', '<p>a</p>'],
  ['a level deeper than all', '<ul data-indent="1000"><li>a</li></ul>', '<ul data-indent="8"><li>a</li></ul>'],
])('makes something sound of %s, whoever wrote it', (_what, given, after) => {
  expect(saved(given)).toBe(after)
})

it('reads broken card values as empty', () => {
  // The first decodes to a lone brace that JSON.parse refuses, the second is shorter than the
  // prefix that is cut off, and null returns before any decoding.
  expect([readValue('data:%7B'), readValue('x'), readValue(null), readValue(writeValue({ name: '&<"汉' }))]).toEqual([{}, {}, {}, { name: '&<"汉' }])
})

it('keeps of pasted looks what the toolbar offers', () => {
  expect(['18px', '12pt', '24px'].map(filterFontSize)).toEqual(['', '16px', '24px'])
  expect(['21px', '17px', '2'].map(filterLineHeight)).toEqual(['1.5', '', '2'])
  expect(filterFontFamily('"Microsoft YaHei", sans-serif')).toMatch(/^"Microsoft YaHei"/)
  expect(filterFontFamily('Wingdings')).toBe('')
})

// 21pt are 28px and would make 1.75em at 16px, so the first row shows that the count of characters
// wins. The second divides 28px by the 14px of the span. 2em and -18pt aren't positive points or
// pixels and stay untouched.
it.each([
  ['text-indent: 21pt; mso-char-indent-count: 2.0', '', '2em'],
  ['text-indent: 28px', 'font-size: 14px', '2em'],
  ['text-indent: 2em', '', '2em'],
  ['text-indent: -18pt', '', '-18pt'],
  ['padding-left: 24pt', '', '2em'],
])('keeps the indent of a pasted paragraph with "%s"', (style, textStyle, indent) => {
  const body = parse(`<p style="${style}"><span style="${textStyle}">春天</span></p>`)
  filterPasted(body)
  expect(body.querySelector('p')!.style.textIndent).toBe(indent)
})

// A # or ? in a stored file name would end the path there, so it is escaped; the whole address in
// the last row keeps its query.
it.each([
  ['/files/第1课 #2.pdf', '/files/第1课 %232.pdf'],
  ['/files/100%.pdf', '/files/100%25.pdf'],
  ['/files/wer?.pdf', '/files/wer%3F.pdf'],
  ['https://x/a.pdf?Expires=1', 'https://x/a.pdf?Expires=1'],
])('fetches %s at %s', (path, address) => {
  expect(fileAddress(path)).toBe(address)
})

it('refuses addresses that run something', () => {
  expect(['javascript:x()', ' JaVaScript:x()', 'data:text/html,x', 'vbscript:x'].map(safeLink)).toEqual([undefined, undefined, undefined, undefined])
  expect(['javascript:x()', 'data:text/html,<b>', 'data:image/png;base64,AA', '/files/a.png'].map(safeSource)).toEqual([undefined, undefined, 'data:image/png;base64,AA', '/files/a.png'])
})
