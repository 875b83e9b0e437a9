/*
 * Drives the exercise pages of the webtool in a real browser against a board from openBoard, which
 * serves the app, lets a test make a named service path fail or lag, and records the requests that
 * arrive. The tests cover homework given from the question basket, questions written by hand,
 * printed papers and the import of a Word document. Each test opens its own board and works
 * through it in one long session, so a step often relies on the basket, the ticks or the records
 * that the steps before it left behind. Screen text shows when a step is done, and the recorded
 * requests show what was really sent.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'
import { clickText } from './support/clickText.ts'
import { paste } from './support/clipboard.ts'

it('gives a class its first homework, and shows it in the records', async () => {
  // The viewport is fixed for the whole session. The fault that follows has to be set before the
  // page opens, because opening it is what asks for the chapters, and with times: 1 the press on
  // 刷新 gets a proper answer.
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  // A bank that can't be opened isn't an empty one.
  await board.fault({ path: 'getLessonChapterList', status: 503, times: 1 })
  const page = await board.open('webtool', 'Windows', '#/exercise-book')
  await page.getByRole('button', { name: '刷新' }).click()
  const ticks = page.getByRole('main').getByRole('checkbox')
  // Waiting for the third box makes sure that at least three questions are there, as the steps
  // below work on the boxes 0, 1 and 2.
  await ticks.nth(2).waitFor()

  // A stage whose subjects don't come has none of another's.
  await board.fault({ path: 'getCascadeList', status: 503, times: 1 })
  await page.getByRole('button', { name: '小学/语文' }).click()
  // Finds a select box by the label inside it. The match is exact, since a label would otherwise
  // match by a part of its text.
  const select = (name: string) => page.locator('.el-select', { has: page.getByLabel(name, { exact: true }) })
  await select('学段').click()
  await page.getByRole('option', { name: '高中' }).click()
  await select('科目').click()
  // Other lists may hold the same text while they are closed, so the locator is narrowed to what
  // can be seen before it is waited for.
  await page.getByText('无数据').locator('visible=true').waitFor()
  await page.getByRole('button', { name: '取消' }).click()

  // The service refuses this one tick. The box has to go back to false, or the page would show a
  // question that the basket doesn't hold.
  await board.fault({ path: 'addQuestionExerciseRelate', status: 500, times: 1 })
  await ticks.nth(2).click()
  await page.getByText('服务器错误').waitFor()
  await expect.poll(() => ticks.nth(2).getAttribute('aria-checked')).toBe('false')

  // As fast as a hand can, and a hand can't do it faster.
  await ticks.first().evaluate((first: HTMLElement, second) => { first.click(); (second as HTMLElement).click() }, await ticks.nth(1).elementHandle())
  // Both quick presses must count. With the refused one before them they make the three add
  // requests that are expected next.
  await page.getByText('2 /50').waitFor()
  // They are sent one after the other.
  await expect.poll(() => board.requests('addQuestionExerciseRelate')).toHaveLength(3)
  // After a reload the page has forgotten its own ticks, so what it shows now comes from the
  // service: the first two are in, and the refused third one isn't.
  await page.reload()
  await expect.poll(() => ticks.evaluateAll((all) => all.map((tick) => tick.getAttribute('aria-checked')))).toEqual(['true', 'true', 'false', 'false', 'false'])

  // Another window changes the basket, and the class must get what the teacher has seen.
  const other = await board.open('webtool', 'Windows', '#/exercise-book')
  // The second window must know its basket before the press, so that the press on the ticked first
  // box takes that question out.
  await other.getByText('2 /50').waitFor()
  await other.getByRole('main').getByRole('checkbox').first().click()
  // The request has to arrive before the window closes, or closing might cut it off and the basket
  // would stay as it was.
  await expect.poll(() => board.requests('delQuestionExerciseRelate')).toHaveLength(1)
  await other.close()
  // Goes from the basket to the form for electronic homework. It waits for nothing afterwards,
  // because the form doesn't always open: the first call below ends in a notice that the basket
  // has changed.
  const assign = async () => {
    await page.getByRole('button', { name: '布置作业' }).click()
    await page.getByRole('button', { name: '电子作业' }).click()
  }
  await assign()
  await page.getByText('习题篮有变化').waitFor()
  // The service holds one question where this page still counted two. One delete button shows that
  // the page has taken over the new state instead of going on with its own.
  await expect.poll(() => page.getByRole('button', { name: /^删除 / }).count()).toBe(1)
  // What is ticked on a slow line counts, too.
  await board.fault({ path: 'addQuestionExerciseRelate', delayMs: 1000, times: 1 })
  await ticks.nth(2).click()
  await assign()
  // A locator is looked up anew at each use, so this one also serves for the forms that are opened
  // later in the test.
  const publish = page.getByRole('button', { name: '发布' })
  // Pressed without a title first: the form must name what is missing and stay open.
  await publish.click()
  await page.getByText('请填写作业名称').waitFor()
  await page.getByLabel('作业标题').fill('天地')
  const end = page.locator('input[aria-label="截至时间"]')
  await page.locator('input[aria-label="截至日期"]').click()
  // The delay lies between key down and key up. The focus moves on the way down, so the key comes
  // up in the time field, as it does under a real hand.
  await page.keyboard.press('Tab', { delay: 100 })
  await page.keyboard.type('20:15', { delay: 30 })
  await page.keyboard.press('Tab')
  // Seconds are filled in when the field is left: 20:15 becomes 20:15:00.
  await expect.poll(() => end.inputValue()).toBe('20:15:00')
  await page.locator('input[aria-label="截至日期"]').click()
  await page.keyboard.press('Tab', { delay: 100 })
  await page.keyboard.type('20:16', { delay: 30 })
  // This time the field is pressed between typing and leaving it. The press must not bring back
  // 20:15.
  await end.click()
  await page.keyboard.press('Tab')
  await expect.poll(() => end.inputValue()).toBe('20:16:00')
  // The panel that opens meanwhile knows only the earlier time.
  await end.click({ delay: 80 })
  // An hour of one digit is padded, so 8:30 ends up as 08:30:00.
  await page.keyboard.type('8:30', { delay: 120 })
  await page.keyboard.press('Tab')
  await expect.poll(() => end.inputValue()).toBe('08:30:00')
  // The first value is no time of day and must be reported. The second has a full-width colon and
  // must be understood. It comes last because it is the value the homework is sent with, as the
  // check of endTime shows.
  for (const time of ['25:00', '21：05']) {
    await end.click()
    await end.fill(time)
    await page.keyboard.press('Tab')
  }
  await page.getByText('“25:00”不是有效的时间').waitFor()
  // Both presses are doubled. After the second one on the box the list must still be open, or the
  // option could not be pressed at all.
  await select('选择班级').dblclick()
  await page.getByRole('option', { name: '三年级1班' }).dblclick()
  // A press goes on in the title.
  await page.getByLabel('作业标题').click()
  // Typed at the cursor and not filled in, so 天地 becomes 天地人. The record is looked up by that
  // longer title below.
  await page.keyboard.type('人')
  // The homework exists although its code can't be drawn: nobody may give it twice.
  await board.fault({ path: 'qrCodePicture', status: 503, times: 1 })
  await publish.dblclick()
  await page.getByText('作业已布置').waitFor()
  await page.getByText('0 /50').waitFor()
  // toMatchObject compares the length of arrays too, so this single entry also proves that the
  // double press on 发布 sent one homework. The end is 21:05:00, the last time typed.
  expect((await board.requests('addShooleWork')).map(({ body }) => body)).toMatchObject([{ endTime: expect.stringMatching(/ 21:05:00$/) }])

  await page.getByRole('tab', { name: '布置记录' }).click()
  // Found by the finished title, so it doesn't matter where in the list the record stands.
  const record = page.getByRole('article').filter({ hasText: '天地人' })
  await expect.poll(() => record.count()).toBe(1)
  await record.getByRole('button', { name: '分享作业' }).click()
  await page.getByRole('dialog').getByText('作业名称: 天地人').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '查看作题报告' }).last().click()
  await page.getByText('第一名').waitFor()
  await page.getByRole('tab', { name: '学生作答情况' }).click()
  await expect.poll(() => page.getByRole('row').count()).toBeGreaterThan(20)

  // Prepares a homework with one question but leaves 发布 to the caller, who first sets the fault
  // that the publishing shall meet. The first box must be unticked when this is called, or the
  // press would take the question out; each homework before it has emptied the basket, so that
  // holds.
  const fillIn = async (title: string) => {
    await page.getByRole('tab', { name: '习题库' }).click()
    await ticks.first().click()
    await assign()
    await page.getByLabel('作业标题').fill(title)
    await select('选择班级').click()
    await page.getByRole('option', { name: '三年级1班' }).click()
    await page.getByLabel('作业标题').click()
  }

  // Who closes the dialog before the homework exists finds it in the records.
  await fillIn('金木水火土')
  // Set after the form is filled and before the press. The two seconds leave time to close the
  // form while the request is still on its way.
  await board.fault({ path: 'addShooleWork', delayMs: 2000, times: 1 })
  await publish.click()
  await page.getByRole('dialog').getByRole('button', { name: '关闭', exact: true }).click()
  await page.getByRole('tab', { name: '布置记录' }).click()
  // The older record shows that the list has been loaded. The new one has to join it without
  // another press.
  await record.waitFor()
  await page.getByRole('article').filter({ hasText: '金木水火土' }).waitFor()
  // The success notice still comes after the form was closed. It is put away with Escape, so that
  // it doesn't lie over the next steps.
  await page.getByText('作业已布置').waitFor()
  await page.keyboard.press('Escape')

  // The class has it, though the answer was lost on the way: another press gives nothing twice.
  await fillIn('口耳目')
  await board.fault({ path: 'addShooleWork', cut: 'middle', times: 1 })
  await publish.click()
  // One request each for 天地人, 金木水火土 and 口耳目 makes three.
  await expect.poll(() => board.requests('addShooleWork')).toHaveLength(3)
  // The button must come back after the lost answer, or the second press could not be tried.
  await expect.poll(() => publish.isEnabled()).toBe(true)
  await publish.click()
  await page.getByText('0 /50').waitFor()
  // Checked once, after the empty basket has shown that the second press is through. A poll would
  // prove nothing here, as three was already true before that press.
  expect(await board.requests('addShooleWork')).toHaveLength(3)
})

/**
 * The name must match as a whole, as a text box is otherwise found by any part of its name. The
 * clicks of all the tests below go through here.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

it('writes a fill-in question with a picture, finds it again and changes it in its own chapter', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/exercise-book')
  // The chapter chosen here is the one the new question belongs to. The check at the end of the
  // change compares against it.
  await page.getByRole('treeitem', { name: '2 金木水火土' }).click()
  await page.getByRole('button', { name: '创建习题' }).click()
  await page.getByRole('menuitem', { name: '填空题' }).click()
  await field(page, '题目').click()
  // A run of underscores is one blank whatever its length: two and then four of them make two
  // blanks, which is why gapFillingAnswerCount is 2 below.
  await page.keyboard.type('一年有__个季节，第一个是____。')
  await field(page, '第2空').click()
  await page.keyboard.type('春天')
  await clickText(field(page, '题目'))
  // Moves the cursor behind the last sign, so that the picture is put at the end of the question.
  await page.keyboard.press('Control+End')
  // The wait for the chooser has to begin before the press, or the event could pass unheard. The
  // other file choosers and downloads follow the same pattern.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '图片' }).click()])
  await chooser.setFiles(join(import.meta.dirname, '../platform/server/seed/resources/spring-campus.jpg'))
  // The picture is still on its way.
  await page.getByRole('button', { name: '保存' }).click()

  const card = page.getByRole('article').filter({ hasText: '一年有' })
  await card.locator('img').waitFor()
  // New and changed questions go to the same path, so the method is kept beside the body to tell
  // them apart.
  const saved = async () => (await board.requests('addtextBookList')).map(({ method, body }) => ({ ...(body as { chapterId: string }), method }))
  const first = (await saved())[0]!
  // The first blank was left empty and still holds its place as an empty string, so 春天 stays the
  // answer of the second. The picture is stored by its address under /files/.
  expect(first).toMatchObject({ answer2: '["","<p>春天</p>"]', gapFillingAnswerCount: 2, title: expect.stringMatching(/<img src="http[^"]+\/files\//) })

  // Another chapter has been looked at since.
  await page.getByRole('tab', { name: '习题库' }).click()
  await page.getByRole('treeitem', { name: '4 日月山川' }).click()
  await page.getByRole('tab', { name: '我的题库' }).click()
  await card.hover()
  await card.getByRole('button', { name: '编辑' }).click()
  // Pressing the text itself puts the cursor into the answer, where the next key is typed.
  await field(page, '第2空').getByText('春天').click()
  // Who takes back too much keeps what was stored.
  await page.keyboard.type('里')
  // One sign was typed and three steps are taken back, two more than there are. The stored 春天 must
  // not be undone along with it.
  for (let step = 0; step < 3; step++) await page.keyboard.press('Control+z')
  await field(page, '第2空').getByText('春天', { exact: true }).waitFor()
  // Nothing is typed, and yet it would be lost.
  await page.keyboard.press('Control+A')
  await page.getByRole('button', { name: '粗体' }).click()
  await page.getByRole('tab', { name: '习题库' }).click()
  await page.getByText('习题还没有保存').waitFor()
  // Escape stays with the question. Had the page left, the two fields would be gone for the next
  // steps.
  await page.keyboard.press('Escape')
  await field(page, '第1空').click()
  await page.keyboard.type('四')
  await page.getByRole('button', { name: '保存' }).click()
  await card.waitFor()
  // Exactly two requests: the one that created the question and a PUT. The PUT carries the chapter
  // of the first although another one was opened in between. 四 went into blank 1 as plain text,
  // and 春天 in blank 2 is now bold.
  expect(await saved()).toMatchObject([first, { method: 'PUT', chapterId: first.chapterId, answer2: '["<p>四</p>","<p><strong>春天</strong></p>"]' }])

  // The question is put into the basket before it is deleted. The count has to go from 1 to 0,
  // because a deleted question must not stay in the basket.
  await card.getByRole('checkbox').click()
  await page.getByText('1 /50').waitFor()
  await card.hover()
  await card.getByRole('button', { name: '删除' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('0 /50').waitFor()
})

it('keeps answers with their blanks, and a question that is being written when its browser tab closes', async () => {
  const board = await openBoard()
  // No host signs the teacher in here: the token is taken from the state of the Windows host and
  // handed over in the address.
  const { oldToken } = (await board.host('Windows')).state
  const page = await board.open('webtool', 'Browser', `#/exercise-book/fill?Token=${oldToken}`)
  await clickText(field(page, '题目'))
  // Each line break is typed as Enter, so the question has three lines with one blank in each.
  await page.keyboard.type('春__\n夏__\n秋__')
  // The names of the fields count from 1: 甲 goes to 第1空, 乙 to 第2空 and 丙 to 第3空.
  for (const [index, answer] of ['甲', '乙', '丙'].entries()) {
    await clickText(field(page, `第${index + 1}空`))
    await page.keyboard.type(answer)
  }
  // Three clicks select the whole line. Once the line of 夏 is gone, its answer 乙 must go too, and
  // 丙 moves up from the third blank to the second.
  await field(page, '题目').getByText('夏').click({ clickCount: 3, delay: 50 })
  await page.keyboard.press('Delete')
  await field(page, '第2空').getByText('丙').waitFor()
  // The listener has to stand before the page is asked to close. While somebody listens,
  // Playwright leaves the dialog open until it is answered, and dismissing it means staying on the
  // page.
  const asked = page.waitForEvent('dialog')
  await Promise.all([asked.then((question) => question.dismiss()), page.close({ runBeforeUnload: true })])
  expect((await asked).type()).toBe('beforeunload')
  // The page is still there, with its answers in place.
  await field(page, '第1空').getByText('甲').waitFor()
  // They go along with a line that is moved, also behind a new number.
  await field(page, '题目').getByText('秋').click({ clickCount: 3, delay: 50 })
  // Cuts the line of 秋 and puts it behind a 1 at the very top. Its blank is now the first one, so
  // 丙 belongs to 第1空 and 甲 moves to 第2空.
  for (const key of ['Control+X', 'Control+Home', '1', 'Control+V']) await page.keyboard.press(key, { delay: 50 })
  await field(page, '第1空').getByText('丙').waitFor()
  await field(page, '第2空').getByText('甲').waitFor()
})

it('keeps a question with pasted pictures through a press beside it and a cut line, and saves it once', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/exercise-book/bank')
  await page.getByRole('treeitem', { name: '2 金木水火土' }).click()
  await page.getByRole('button', { name: '创建习题' }).click()
  await page.getByRole('menuitem', { name: '解答题' }).click()
  // The chapter of the last textbook must not take what belongs to the new one.
  await board.fault({ path: 'getLessonChapterList', delayMs: 2000, times: 1 })
  // Cascaders that are still disabled are left out, so nth(1) exists once the second one can be
  // used.
  const fields = page.locator('.el-cascader:has(input:enabled)')
  await fields.first().click()
  // Each name opens the next column. Closed menus may hold the same names, so the last visible
  // match is taken.
  for (const name of ['初中', '数学', '通用版', '九年级', '上册']) await page.getByRole('menuitem', { name }).locator('visible=true').last().click()
  const save = page.getByRole('button', { name: '保存' })
  // The new textbook has no chapter yet. Saving must ask for one and not fall back on the chapter
  // that was chosen in the tree.
  await save.click()
  await page.getByText('请选择章节目录').waitFor()
  await fields.nth(1).click()
  await page.getByRole('menuitem', { name: '一元二次方程' }).first().dblclick()
  await page.keyboard.press('Escape')
  const picture = await readFile(join(import.meta.dirname, '../platform/server/seed/resources/spring-campus.jpg'), 'base64')
  // Pastes the picture as a file. Further down the same picture comes inside pasted HTML as a data
  // address, which is the other way in.
  const pasteFile = () => paste(page, {}, [{ name: 'a.jpg', type: 'image/jpeg', base64: picture }])
  await field(page, '题目').click()
  await page.keyboard.type('看图写话')
  // This fault has no times, so it holds until clearFaults. The delay keeps the upload running
  // long enough to press 保存 in the middle of it; the save must then end with the failed upload.
  await board.fault({ path: '/files/', status: 403, delayMs: 1500 })
  await pasteFile()
  await page.locator('[data-uploading]').waitFor()
  await save.click()
  await page.getByText('上传失败').waitFor()
  await board.clearFaults()
  await field(page, '题目').click()
  await pasteFile()
  // The first picture must not call the teacher back from the next field.
  await field(page, '答案').click()
  await paste(page, { 'text/html': `<p>春天<b>来了</b><img src="data:image/jpeg;base64,${picture}"></p>` })
  await field(page, '答案').getByText('来了').waitFor()

  await page.getByRole('tab', { name: '习题库' }).click()
  await page.getByText('习题还没有保存').waitFor()
  await page.keyboard.press('Escape')
  // Both uploads must be through before the line is cut. Otherwise it would be an upload that
  // fails, and not the saving that is tried here.
  await expect.poll(() => page.locator('[data-uploading]').count()).toBe(0)
  await page.context().setOffline(true)
  await save.click()
  await page.getByText('网络异常').waitFor()
  await page.context().setOffline(false)
  // The question has survived the failed attempt and is saved as it stands.
  await save.dblclick()
  await page.getByRole('article').filter({ hasText: '看图写话' }).waitFor()
  // Matches a picture that was uploaded: its source begins with http and leads to /files/, which
  // the pasted data address would not.
  const stored = /<img src="http[^"]+\/files\/[^"]+" width="360">/
  // One entry, so the press while offline left nothing behind and the double press counted once.
  // directory holds five ids, one for each of the five levels chosen above, and the chapter
  // belongs to the new textbook.
  expect((await board.requests('addtextBookList')).map(({ body }) => body)).toMatchObject([{ title: expect.stringMatching(stored), answer2: expect.stringMatching(stored), directory: [22, 23, 24, 25, 26], chapterId: '1044' }])
})

it('prints a paper with its code, gives it to a class once, and shows the next teacher nothing of it', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/exercise-book/bank')
  await page.getByRole('button', { name: '我知道了' }).click()
  await page.getByText('第一单元 识字').click()
  // These pages hold questions of several types.
  for (const number of ['3', '4']) {
    await page.getByRole('listitem', { name: `第 ${number} 页` }).click()
    // all() takes what is there at that moment and doesn't wait, so the five boxes of the page
    // have to be there first. Two pages of five make the 10 in the basket.
    await expect.poll(() => page.getByRole('main').getByRole('checkbox').count()).toBe(5)
    for (const tick of await page.getByRole('main').getByRole('checkbox').all()) await tick.click()
  }
  await page.getByText('10 /50').waitFor()
  await page.getByRole('button', { name: '布置作业' }).click()
  await page.getByRole('button', { name: '纸质作业/组卷' }).click()

  const groups = page.locator('section').filter({ has: page.getByRole('button', { name: '删除题组' }) })
  // One group gets deleted and the paper must go on with the rest, so at least two are needed.
  await groups.nth(1).waitFor()
  const before = await groups.count()
  // Has to be counted before anything is deleted. The group is deleted twice with one request for
  // each question: a group of three makes six requests.
  const removals = 2 * await groups.first().getByRole('article').count()
  // While the service is slow the group stays in sight, and is deleted again.
  await board.fault({ path: 'delQuestionExerciseRelate', delayMs: 1500, times: 1 })
  for (let press = 0; press < 2; press += 1) {
    // A double press must ask once. If two questions were open, the press on 确定 would find two
    // buttons and fail.
    await groups.first().getByRole('button', { name: '删除题组' }).dblclick()
    await page.getByRole('button', { name: '确定' }).click()
    // The dialog must be gone before the next round, or its button could be taken for that of the
    // second dialog.
    await page.getByRole('button', { name: '确定' }).waitFor({ state: 'hidden' })
  }
  await expect.poll(async () => (await board.requests('delQuestionExerciseRelate')).length).toBe(removals)
  await expect.poll(() => groups.count()).toBe(before - 1)
  const left = await page.getByRole('article').count()
  await page.reload()
  await expect.poll(() => page.getByRole('article').count()).toBe(left)

  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByText('请您先把每题分数设置上').waitFor()
  await page.locator('aside > ul > li > div').getByRole('textbox').first().click()
  // One group is gone, so there are before - 1 fields to fill. Enter has to move on to the next
  // one, as nothing is pressed in between. With three groups at first, 30 is typed twice and the
  // total is 60.
  for (let group = 1; group < before; group += 1) {
    await page.keyboard.type('30')
    await page.keyboard.press('Enter')
  }
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByLabel('作业名称').fill('识字')
  // Looking at the paper again costs nothing, nor does a second press lead any further back.
  await page.getByRole('button', { name: '上一步' }).dblclick()
  await page.getByText(`总分 ${30 * (before - 1)}`).waitFor()
  await page.getByRole('button', { name: '下一步' }).click()
  expect(await page.getByLabel('作业名称').inputValue()).toBe('识字')
  await page.getByRole('button', { name: '上一步' }).click()
  await board.fault({ path: '/services/pictures/questions', status: 503 })
  // The reload makes the page load its pictures again, now with the fault in place. The scores
  // must outlast it, since they are not typed a second time.
  await page.reload()
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByLabel('作业名称').fill('识字小测')
  await page.locator('.el-select', { has: page.getByLabel('选择班级') }).click()
  await page.getByRole('option', { name: '三年级1班' }).dblclick()
  await page.getByLabel('作业名称').click()
  const save = page.getByRole('button', { name: '保存并布置' })
  await save.click()
  await page.getByText('图片没有加载出来').waitFor()
  await page.getByRole('button', { name: '取消' }).click()
  await expect.poll(() => save.isEnabled()).toBe(true)
  // A paper with missing pictures must not reach the class when the teacher cancels: nothing has
  // been sent so far.
  expect(await board.requests('addShooleWork')).toEqual([])
  await board.clearFaults()
  // The homework is given while its code fails. The next press on the same button then brings the
  // paper as a PDF, and the single record at the end shows that it wasn't given again.
  await board.fault({ path: 'qrCodePicture', status: 503, times: 1 })
  await save.click()
  await page.getByText('作业已布置').waitFor()
  // Back there the same paper would be given again.
  expect(await page.getByRole('button', { name: '上一步' }).isDisabled()).toBe(true)
  const [download] = await Promise.all([page.waitForEvent('download'), save.click()])
  expect(download.suggestedFilename()).toBe('识字小测.pdf')
  await page.waitForURL(/record$/)
  await expect.poll(() => page.getByRole('article').filter({ hasText: '识字小测' }).count()).toBe(1)

  // What this teacher is writing is still theirs when the next one comes.
  await page.getByRole('button', { name: '创建习题' }).click()
  await page.getByRole('menuitem', { name: '解答题' }).click()
  for (const name of ['题目', '答案']) await field(page, name).fill('春天')
  // Read before the other teacher signs in. The saved question must carry this token and not the
  // one of the teacher who is signed in by then.
  const { oldToken } = (await board.host('Windows')).state
  await board.signIn('Windows', '13800000002')
  // The page looks for a change of teacher when it gets the focus, so the event stands for
  // somebody coming back to the window.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await page.getByText('此习题仍属于原教师').waitFor()
  await page.getByRole('button', { name: '保存' }).click()
  await page.waitForURL(/mybank$/)
  await expect.poll(() => page.getByRole('article').count()).toBe(0)
  expect((await board.requests('addtextBookList')).map(({ headers }) => headers.token)).toEqual([oldToken])

  await page.goto(board.address('webtool', 'Windows', '#/exercise-nextStep'))
  // A goto that changes nothing but the hash keeps the page and its memory. The reload makes it
  // start from what was stored, and no group of the first teacher's paper may show up.
  await page.reload()
  await page.getByText('布置纸质作业/组卷').waitFor()
  expect(await page.locator('h2').count()).toBe(0)
})

it('takes the questions of a Word document into the own bank, and one of them into a new question', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/exercise-book/bank')
  await page.getByRole('treeitem', { name: '2 金木水火土' }).click()
  await page.getByRole('button', { name: '创建习题' }).click()
  await page.getByRole('menuitem', { name: '批量导入' }).click()
  await page.getByRole('button', { name: '去上传' }).click()
  await page.getByRole('button', { name: '文档示例2' }).first().click()
  const [sample] = await Promise.all([page.waitForEvent('download'), page.getByRole('button', { name: '文档示例2' }).last().click()])
  expect(sample.suggestedFilename()).toMatch(/^\d+\.docx$/)
  // The sample that was just downloaded is uploaded again under another name, so the test needs no
  // document of its own.
  const file = { name: '练习.docx', mimeType: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document', buffer: await readFile(await sample.path()) }
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('点击或拖拽文件到此处上传').click()])
  await chooser.setFiles(file)
  await page.getByText('已导入5道习题').waitFor()
  await page.goto(board.address('webtool', 'Windows', '#/exercise-book/mybank'))
  await page.getByRole('article').filter({ hasText: '兔走触株' }).waitFor()
  // The oldest have made room.
  await page.getByRole('listitem', { name: '第 2 页' }).click()
  // The articles of the first page must have left before the next line looks for one, or it would
  // be content with an old one.
  await page.getByRole('article').filter({ hasText: '兔走触株' }).waitFor({ state: 'detached' })
  await page.getByRole('article').first().waitFor()
  await page.getByRole('listitem', { name: '第 1 页' }).click()

  // The drawn numbers have no text of their own.
  const tiles = page.getByText('分米的方砖')
  await tiles.locator('svg').first().waitFor()
  // Three clicks select the whole line with the drawn numbers in it. Pasted into a question, they
  // must come out as formulas again, such as $3$ and $9$.
  await tiles.click({ clickCount: 3 })
  await page.keyboard.press('Control+C')
  await page.getByRole('button', { name: '创建习题' }).click()
  await page.getByRole('menuitem', { name: '解答题' }).click()
  await field(page, '题目').click()
  await page.keyboard.press('Control+V')
  await field(page, '题目').getByText('用边长 $3$ 分米的方砖铺这间教室（长 $9$ 米').waitFor()
  // The table came first, and the words belong above it.
  await clickText(field(page, '答案'))
  await paste(page, { 'text/html': '<table><tr><td>长</td><td>宽</td></tr></table>' })
  await page.keyboard.type('作图')
  await clickText(field(page, '答案').getByText('长'))
  // Nothing stands above the table yet. From its first row the key up has to lead to a place
  // before it, where 如表 can be typed.
  await page.keyboard.press('ArrowUp')
  await page.keyboard.type('如表')
  // The paragraphs inside the cells are counted too, so the order reads: above the table, its two
  // cells, below it.
  await expect.poll(() => field(page, '答案').locator('p').allInnerTexts()).toEqual(['如表', '长', '宽', '作图'])
})
