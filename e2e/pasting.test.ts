/*
 * Pastes recorded clipboards of other programs into a plan and into a question, and checks the
 * markup that comes out. The table of expectations drives the first test: its keys name the
 * recorded files, serve as placeholder paragraphs in the plan, and lead to the fragments expected
 * in each target. The second test goes the other way and selects in the question bank, copies, and
 * pastes into a plan. A formula copied from the plan is carried over into the question, so the
 * plan has to be finished first.
 */
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'
import { clickText } from './support/clickText.ts'
import { copy, paste } from './support/clipboard.ts'
import { planText } from './support/planText.ts'

const folder = join(import.meta.dirname, 'clipboards')

/** What some programs put onto the clipboard, and what has to come out of it: in a stored plan, and in a question. */
const clipboards: Record<string, { plan: string[]; question: string[] }> = {
  word: {
    plan: [
      '<h1 style="text-align: center;">认识几分之一</h1>',
      '<strong>一、教学准备</strong>',
      '<ul data-indent="0"><li>课件</li></ul><ul data-indent="1"><li>生字卡片</li></ul><p><br></p><ol start="1" data-indent="0"><li>中国的首都是<u>&nbsp;',
      '</p><ol start="2" data-indent="0"><li><span style="color: red;">分一分</span>',
      String.raw`{"code":"\\frac{1}{2}","url":""}`,
      '<col width="108"><col width="592">',
      '<td style="background-color: rgb(68, 114, 196);"><p style="text-align: center;"><span style="color: white;"><strong>环节',
    ],
    question: ['中国的首都是_______。', String.raw`看图：$\frac{1}{2}$<img src="http`, '<ul><li><p>课件</p><ul><li><p>生字卡片</p>', '<ol start="2"><li><p><span style="color: red;">分一分</span>，涂一涂<img src="http'],
  },
  wps: {
    plan: ['<ul data-indent="0"><li>', '<ul data-indent="1"><li>', '<col width="117"><col width="583">'],
    question: ['<ul><li><p>课件</p><ul><li><p>口算卡</p></li></ul></li></ul>'],
  },
  excel: {
    plan: ['<col width="140"><col width="47">', '<p style="text-align: center;"><strong>姓名', '<span style="color: red;"><strong>优', '<p style="text-align: right;">95</p>'],
    question: ['<p style="text-align: center;"><strong>姓名', '<p style="text-align: right;">95</p>'],
  },
  webPage: {
    plan: ['<p>山中有泉（quán）水。</p><p><span style="color: rgb(204, 0, 0);">注意安全！</span></p>', '{"code":"x^2=4","url":""}'],
    question: ['<p>山中有泉（quán）水。</p>', '<p>解方程 $x^2=4$。</p>', String.raw`<p>另有 $x_i^2=\frac{a+1}{b}$ 和 $\sqrt[3]{x}\ge \sqrt{2}$。</p>`],
  },
  aiChat: {
    plan: ['<h3>解法</h3>', String.raw`"x=\\frac{-b\\pm \\sqrt{b^2-4ac}}{2a}"`, ' i:<br>&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;print(i)</li><li>比较<strong>两种</strong>方法：</li></ol><ul data-indent="1">'],
    question: [String.raw`由 $x^2=4$ 得 $x=\frac{-b\pm \sqrt{b^2-4ac}}{2a}$。`, String.raw`$$\left\{\begin{matrix}x+y=3 \\ x-y=1\end{matrix}\right.$$`],
  },
  codeEditor: {
    plan: ['<p>for i in range(3):</p><p>&nbsp;&nbsp;&nbsp;&nbsp;if i:</p><p>&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;print(i)</p>'],
    question: ['<p>for i in range(3):</p><p>&nbsp;&nbsp;&nbsp;&nbsp;if i:</p><p>&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;print(i)</p>'],
  },
  chat: { plan: ['"naturalWidth":40,"naturalHeight":30},"src":"http'], question: ['/files/'] },
}

/**
 * Returns what paste expects after the page, so that the result can be spread into the call. The
 * HTML file has to exist; RTF and picture are added only where the program has left them.
 */
async function readClipboard(name: string): Promise<Parameters<typeof paste> extends [unknown, ...infer Rest] ? Rest : never> {
  const file = (ending: string) => join(folder, `${name}.${ending}`)
  const texts: Record<string, string> = { 'text/html': await readFile(file('html'), 'utf8') }
  // RTF is read as latin1 because that turns each byte into exactly one character. Reading it as
  // UTF-8 would replace bytes that aren't valid there.
  if (existsSync(file('rtf'))) texts['text/rtf'] = await readFile(file('rtf'), 'latin1')
  return [texts, existsSync(file('png')) ? [{ name: `${name}.png`, type: 'image/png', base64: await readFile(file('png'), 'base64') }] : []]
}

it('takes what other programs copy into plans and questions, and what a plan copies into a question', async () => {
  const board = await openBoard()
  const names = Object.keys(clipboards)
  // A formula card as it is stored in a plan, with its source and a drawn picture as a data
  // address. It comes from no recorded clipboard and is there to be copied out of the plan.
  const formula = { data: { body: { formula: 'ax+b', formulaSrc: `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="60" height="20"/>')}` } } }
  // Each program gets a paragraph holding its name, which marks the place for its paste. The
  // card's value is JSON, encoded for a URI, behind the prefix data:.
  const content = `${names.map((name) => `<p>${name}</p>`).join('')}<p>公式<card type="inline" name="custom-formula" value="data:${encodeURIComponent(JSON.stringify({ data: formula }))}"></card></p>`
  const { id } = await board.switch('writePlan', { content }) as { id: number }
  const page = await board.open('webtool', 'Windows', `#/editor?id=${id}&userId=1001`)
  for (const name of names) {
    await clickText(page.getByText(name, { exact: true }))
    // Selects the name and deletes it, so that the paste lands in an empty paragraph and not
    // within other text.
    for (const key of ['Home', 'Shift+End', 'Delete']) await page.keyboard.press(key)
    await paste(page, ...await readClipboard(name))
  }
  // The plan is saved only after three pictures have an address under /files/; before that, the
  // stored text could lack them.
  await expect.poll(() => page.locator('[data-card=image] img[src*="/files/"]').count()).toBe(3)
  await clickText(page.getByText('公式'))
  for (const key of ['Home', 'Shift+End']) await page.keyboard.press(key)
  const copied = await copy(page)
  await page.locator('.sync').click()
  await expect.poll(() => board.requests('addOrEditTeachingPlan')).toHaveLength(1)
  const [saved] = await board.requests('addOrEditTeachingPlan')
  // Card values are stored encoded. Decoding them and turning \" into " lets the expectations be
  // written in plain text: %7B%22code%22 becomes {"code". Doubled backslashes stay as they are,
  // hence \\frac in the table.
  const stored = (saved!.body as { parsingContent: string }).parsingContent.replace(/value="([^"]*)"/g, (_all, value: string) => decodeURIComponent(value).replace(/\\"/g, '"'))
  for (const { plan } of Object.values(clipboards)) for (const text of plan) expect(stored).toContain(text)

  const questions = await board.open('webtool', 'Windows', '#/exercise-book/bank')
  await questions.getByRole('treeitem', { name: '2 金木水火土' }).click()
  await questions.getByRole('button', { name: '创建习题' }).click()
  await questions.getByRole('menuitem', { name: '解答题' }).click()
  const field = questions.getByRole('textbox', { name: '题目' })
  for (const name of names) {
    await field.click()
    // Empties the field before each paste, so that the text of the program before can't satisfy
    // the expectations of the next.
    for (const key of ['Control+a', 'Delete']) await questions.keyboard.press(key)
    await paste(questions, ...await readClipboard(name))
    // The message names the program, which a failing fragment alone wouldn't tell.
    for (const text of clipboards[name]!.question) await expect.poll(() => field.innerHTML(), { message: name }).toContain(text)
  }
  await field.click()
  await paste(questions, copied)
  // The formula from the plan arrives as a picture that has its source as alternative text and has
  // been uploaded, no longer as a data address.
  await field.locator('img[alt="ax+b"][src*="/files/"]').waitFor()
})

it('takes questions into a plan without the answers and buttons between them', async () => {
  const board = await openBoard()
  const bank = await board.open('webtool', 'Windows', '#/question-bank')
  const options = bank.locator('article').nth(2).locator('.option')
  // The drag below is aimed by the boxes of the options, and a formula that is drawn later would
  // shift them.
  await options.nth(3).locator('svg[data-source]').waitFor()
  const [from, to] = [(await options.first().boundingBox())!, (await options.nth(3).boundingBox())!]
  await bank.mouse.move(from.x + 1, from.y + from.height / 2)
  await bank.mouse.down()
  // Moves in three steps, so that the page sees the pointer pass over the options between press
  // and release. The end lies in the middle of option D, and yet the copied text has to close with
  // the whole formula between dollar signs.
  await bank.mouse.move(to.x + to.width / 2, to.y + to.height / 2, { steps: 3 })
  await bank.mouse.up()
  expect((await copy(bank))['text/plain']).toMatch(/D：\s*\$.+\$$/)
  await bank.evaluate(() => {
    const questions = document.querySelectorAll('article')
    // Spans three questions, from the start of the first to within option A of the third. What
    // lies between them on the page, such as answers and buttons, is inside the selection too and
    // mustn't reach the plan.
    getSelection()!.setBaseAndExtent(questions[0]!.querySelector('.block')!, 0, questions[2]!.querySelector('.option')!, 2)
  })
  const copied = await copy(bank)
  expect(copied['text/html']).toMatch(/<img src="http/)
  const plan = await board.open('webtool', 'Windows', '#/editor')
  await planText(plan).click()
  await paste(plan, copied)
  await plan.locator('[data-card=math]').nth(1).waitFor()
  // Formulas show their source until they are drawn.
  await expect.poll(() => planText(plan).locator('p').allTextContents()).toEqual([
    '1. 计算： ______ 。', '2. 如图，长方形的长是 8 cm，宽是 5 cm。求阴影部分的面积。', '', '3. 下面的方程中，有实数根的是（　　）。', 'A：',
  ])

  // Where somebody begins at a formula, the browser chooses from the words behind it on.
  await bank.evaluate(() => {
    const { nextSibling } = document.querySelector('article svg[data-source]')!
    getSelection()!.setBaseAndExtent(nextSibling!, 0, nextSibling!, 4)
  })
  // Only the four characters behind the formula are selected, but the copy has to begin with the
  // formula itself.
  expect((await copy(bank))['text/plain']).toMatch(/^\$.+\$ ___$/)
})
