// @vitest-environment jsdom
// The cleaning needs a page that parses as browsers do.
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import SafeHtml from './SafeHtml.vue'
import { whenTypeset } from './typesetFormulas'

// jsdom has no ResizeObserver, so an idle one stands in for it.
beforeEach(() => { vi.stubGlobal('ResizeObserver', class { observe() {} disconnect() {} }) })

/**
 * Waits for the rendering first and the typesetting after it, so that the element returned holds
 * the finished drawings.
 */
async function show(html: string): Promise<HTMLElement> {
  const shown = mount(SafeHtml, { props: { html } })
  await nextTick()
  await whenTypeset()
  return shown.element as HTMLElement
}

it('keeps formatting, pictures and tables, and nothing that could run', async () => {
  const element = await show(`<p onclick="x()">a<sub>1</sub><img src="/a.png" onerror="x()"><a href="javascript:x()">link</a></p>
    <table><tbody><tr><td>cell</td></tr></tbody></table><script>x()</script><iframe src="javascript:x()"></iframe><form action="x()"><input></form>`)
  // Each script or handler in the sample calls x(), so one pattern finds whatever is left of them.
  expect(element.innerHTML).not.toMatch(/x\(\)|script|<iframe|<form|<input/)
  // The link itself survives without its address. The names come in document order, whatever the
  // order in the selector.
  expect([...element.querySelectorAll('sub,img,td,a')].map((each) => each.localName)).toEqual(['sub', 'img', 'a', 'td'])
})

it('keeps colours and sizes, but nothing that could cover the page or ask for anything', async () => {
  // Every address that would be fetched contains "spy", one for each way in: a style's background,
  // a table's attribute and a border image.
  const element = await show(`<p class="mask" style="position: fixed; inset: 0; z-index: 9; color: red; width: 40px; background: url(//spy.example/1)">a</p>
    <table background="//spy.example/2"><tbody><tr><td style="border-image: url(//spy.example/3) 1; text-align: center">b</td></tr></tbody></table>`)
  expect(element.innerHTML).not.toMatch(/spy|mask|fixed|inset|z-index/)
  // Harmless declarations survive beside the dropped ones in the same style attribute: the
  // paragraph keeps its colour and width, the cell its alignment.
  expect([...element.querySelectorAll<HTMLElement>('p,td')].map(({ style }) => [style.color, style.width, style.textAlign])).toEqual([['red', '40px', ''], ['', '', 'center']])
})

it('opens links beside the lesson, and says where a picture is missing', async () => {
  const element = await show('<a href="https://school.example/" target="_self">link</a><img src="file:///C:/a.png">')
  // The link's own target is overridden, and a picture from a local disk gives way to words.
  expect(element.innerHTML).toBe('<a href="https://school.example/" target="_blank" rel="noopener noreferrer">link</a><span class="missing-picture">The picture cannot be shown</span>')
})

it('typesets formulas in the text, and leaves code and lone dollar signs alone', async () => {
  const element = await show(String.raw`<p>one $\frac{1}{2}$, two \(x^2\), own line $$y$$</p><code>$3$</code><p>costs $5</p><p>A pen costs $3 and a book costs $5, so $3 + $5 = $8.</p><p>$3 元和 $2+3=$</p>`)
  // A drawing carries its formula as its label, without the delimiters. In the last paragraph the
  // first dollar sign belongs to a price, so the pair around 2+3= is the one that counts.
  expect([...element.querySelectorAll('svg')].map((drawing) => drawing.getAttribute('aria-label'))).toEqual([String.raw`\frac{1}{2}`, 'x^2', 'y', '2+3='])
  // Drawings add no text, hence the gaps between the commas, while the code sample and the prices
  // keep their dollar signs.
  expect(element.textContent).toBe('one , two , own line $3$costs $5A pen costs $3 and a book costs $5, so $3 + $5 = $8.$3 元和 ')
}, 20_000) // The typesetter is large.
