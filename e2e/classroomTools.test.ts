/*
 * Takes the classroom tools of the webtool app through use in a lesson, each reached by its own
 * hash address: timer, scoring, copybook and several games. The tests press, type, draw or tap as
 * a class would, then check what is shown, heard or drawn. Where a tool can be closed, the calls
 * recorded by the host prove that the wish reached it. Several steps press twice in a row, because
 * a second press must not undo the first.
 */
import { expect, it } from 'vitest'
import { allKinds, hostKinds, openBoard } from './support/Board.ts'

it.each(allKinds)('counts down for the class in %s, and says when the time is over', async (kind) => {
  const board = await openBoard({ viewport: { width: 760, height: 460 } })
  const page = await board.open('webtool', kind, '#/timer')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await page.getByRole('button', { name: '开始' }).waitFor()
  // A plain browser has no host window to close, so the button must be absent there and present
  // once elsewhere.
  expect(await page.getByRole('button', { name: '关闭' }).count()).toBe(kind === 'Browser' ? 0 : 1)
  // Three presses use up the minutes, so the start that follows is refused with a request to set a
  // time.
  for (let minute = 0; minute < 3; minute++) await press('减一分')
  await press('开始')
  await page.getByText('请设置时间').waitFor()
  // Six seconds are short enough to wait for and still leave time to see the small view before the
  // end.
  for (let second = 0; second < 6; second++) await press('加一秒')
  await press('开始')
  // While the time runs it cannot be changed, so the buttons for setting it are gone.
  expect(await page.getByRole('button', { name: '加一秒' }).count()).toBe(0)
  // The small view has taken the panel's place by then, and gives it back.
  await page.getByText('距离结束').waitFor()
  // The computed colour is compared, not a class name, so the warning red must really be in effect
  // on the digits.
  expect(await page.getByRole('timer').evaluate((digits) => getComputedStyle(digits).color)).toBe('rgb(255, 105, 105)')
  await page.getByText('倒计时已结束').waitFor()
  await press('重置')
  // The second press of a hurried hand neither leaves the whole screen at once nor stops anything.
  await page.getByRole('button', { name: '全屏' }).dblclick()
  await page.getByRole('button', { name: '重置' }).waitFor({ state: 'detached' })
  await expect.poll(() => page.evaluate(() => document.fullscreenElement !== null)).toBe(true)
  // The whole screen shows no controls; a click on the digits brings them back. The start below
  // needs no new setting, so the reset has kept a time to count from.
  await page.getByRole('timer').click()
  // The button turns into 暂停 after the first press. If the second one were taken as well, the
  // timer would stand still and 暂停 would be gone.
  await page.getByRole('button', { name: '开始' }).dblclick()
  await page.getByRole('button', { name: '暂停' }).waitFor()
})

it.each(hostKinds)('keeps the scores of the groups in %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', kind, '#/scoring')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await page.getByLabel('分组名称 1').fill('火箭队')
  expect(await page.getByRole('dialog', { name: '计分' }).getByRole('heading').count()).toBe(1)
  // On to the next name, not into the game.
  await page.keyboard.press('Enter')
  // Typed to whatever has the focus, without naming a field, so the next check proves that Enter
  // moved on to the second name.
  await page.keyboard.type('飞马队')
  expect(await page.getByLabel('分组名称 2').inputValue()).toBe('飞马队')
  // Blanks alone count as no name, and the start is refused for them.
  await page.getByLabel('分组名称 5').fill('  ')
  await page.keyboard.press('Escape')
  await press('开始计分')
  await page.getByText('分组名称不能为空').waitFor()
  // Five groups shrink to four, three and two; the fourth press is refused with the message. The
  // first group is kept, as its buttons are used below.
  for (let group = 0; group < 4; group++) await press('删除')
  await page.getByText('至少需要2个分组').waitFor()
  await page.getByLabel('标题').fill('')
  await press('开始计分')
  await page.getByText('标题不能为空').waitFor()
  await page.getByLabel('标题').fill('拔河')
  await press('开始计分')

  await page.getByRole('heading', { name: '拔河' }).waitFor()
  // A score does not fall below zero: the minus at 0 changes nothing, so seven presses of plus
  // give 07. Were it stored as -1, the result would be 06.
  await press('火箭队 -1')
  for (let point = 0; point < 7; point++) await press('火箭队 +1')
  expect(await page.locator('output').allTextContents()).toEqual(['07', '00'])
  await press('清零')
  expect(await page.locator('output').allTextContents()).toEqual(['00', '00'])
  await press('最小化')
  await press('结束')
  // The hosts spell the same call with different capitals, so names are compared in lower case.
  // Other calls may lie between the two.
  await expect.poll(async () => (await board.host(kind)).calls.map(({ name }) => name.toLowerCase())).toEqual(expect.arrayContaining(['hidewindow', 'closewindow']))
})

it('calls the groups in the language that a slow host names late, but for names that the teacher has written', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  await board.changeHost('Windows', { language: 'en', answerDelayMs: 5000 })
  const page = await board.open('webtool', 'Windows', '#/scoring')
  // Written while the host still owes its answer about the language. The names given by default
  // turn into Group A and so on later, but this one has to stay.
  await page.getByLabel('分组名称 2').fill('Rockets')
  // The English name exists only after the late answer, so this click also waits for the language
  // to arrive.
  await page.getByRole('button', { name: 'Start Scoring' }).click()
  await page.getByRole('heading', { name: 'Group A' }).waitFor()
  await page.getByRole('heading', { name: 'Rockets' }).waitFor()
})

it('puts the ink under the brush, and keeps the writing of each copybook', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/copybook')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  // Reads the opacity of a single pixel. Mouse positions count from the corner of the page and
  // pixels from that of the canvas, hence the subtraction; it holds only while one canvas pixel is
  // as large as one CSS pixel. The limit of 100 out of 255 passes over faint edges.
  const hasInk = (x: number, y: number) => page.locator('canvas').evaluate((canvas: HTMLCanvasElement, place) => {
    const { left, top } = canvas.getBoundingClientRect()
    return canvas.getContext('2d')!.getImageData(place.x - left, place.y - top, 1, 1).data[3]! > 100
  }, { x, y })
  await page.locator('canvas').waitFor()
  await page.mouse.move(300, 200)
  await page.mouse.down()
  await page.mouse.move(600, 350, { steps: 5 })
  await page.mouse.up()
  await page.mouse.click(900, 300)
  // The stroke from 300,200 to 600,350 has its middle at 450,275, and the click leaves a dot at
  // 900,300. The third place lies off both and must stay empty, which rules out a canvas that is
  // simply filled.
  const look = async () => [await hasInk(450, 275), await hasInk(900, 300), await hasInk(450, 400)]
  expect(await look()).toEqual([true, true, false])
  // A palm rests beside the pen.
  await page.locator('canvas').evaluate((canvas) => {
    const point = (type: string, pointerType: string, clientX: number, clientY: number) => canvas.dispatchEvent(new PointerEvent(type, {
      pointerType, pointerId: pointerType === 'pen' ? 8 : 9, isPrimary: true, clientX, clientY,
    }))
    // The touch lands while the pen is down and lifts before it. The pen's line runs from 200 to
    // 400, so 300 has ink; a line drawn across to the palm at 800 would also leave ink at 600.
    point('pointerdown', 'pen', 200, 500)
    point('pointerdown', 'touch', 800, 500)
    point('pointermove', 'pen', 400, 500)
    point('pointerup', 'touch', 800, 500)
    point('pointerup', 'pen', 400, 500)
  })
  expect([await hasInk(300, 500), await hasInk(600, 500)]).toEqual([true, false])
  await press('书法2')
  // The pixels are read at once and without polling, so the change of copybook has to be complete
  // first.
  await page.getByRole('button', { name: '书法2', pressed: true }).waitFor()
  expect(await look()).toEqual([false, false, false])
  await press('书法1')
  expect(await look()).toEqual([true, true, false])
  await press('清空')
  expect(await look()).toEqual([false, false, false])
  await press('退出')
  await expect.poll(() => board.calls('Windows', 'CloseWindow')).toHaveLength(1)
})

it('leads a class through the sports game, and closes its window', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'QT', '#/sportsGame')
  await page.getByRole('button', { name: '开始' }).dblclick()
  const names = ['橄榄球', '棒球', '篮球', '乒乓球', '足球', '击剑', '举重', '滑雪', '冲浪', '骑行']
  // Every name comes twice in a row, which makes twenty pairs from ten sports. Found buttons are
  // disabled, so asking for enabled ones leads to the pair that is still open.
  for (const name of names.flatMap((same) => [same, same])) {
    await page.getByRole('button', { name, exact: true, disabled: false }).first().click()
    await page.getByRole('button', { name: `图片：${name}`, disabled: false }).first().click()
    // Without exact this matches the word as well as its picture. The next pair waits until
    // neither is held down, or its first press could still count towards this one.
    await page.getByRole('button', { name, pressed: true }).first().waitFor({ state: 'detached' })
  }
  await page.getByText('全部通关').waitFor()
  await page.getByRole('button', { name: '再来一次' }).click()
  await page.getByText('找出与文字相应的球').waitFor()
  await page.getByRole('button', { name: '退出' }).click()
  await expect.poll(() => board.calls('QT', 'CloseWindow')).toHaveLength(1)
})

it('lets a class hear note lengths and pitches', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Browser', '#/noteLengthGame')
  const hear = async (sound: string, button: string) => {
    // The wait for the response is set up together with the click, since a quick answer could be
    // over before a later wait began. Upper and lower case in the file name matter to endsWith.
    const [answer] = await Promise.all([page.waitForResponse((response) => response.url().endsWith(`/audio/${sound}`)), page.getByRole('button', { name: button }).first().click()])
    expect(answer.headers()['content-type']).toBe('audio/mpeg')
  }
  await hear('remind1.MP3', '开始')
  await hear('2beat.MP3', '2格长的条')
  // The bar chosen before is two units long, so three beats sound the error and two beats the
  // success.
  await hear('error.MP3', '3拍')
  await hear('success.MP3', '2拍')
  await page.goto(board.address('webtool', 'Browser', '#/pitchGame'))
  await hear('pitch/p_remind1.MP3', '开始')
  await hear('pitch/p_remind3.MP3', '第三关')
  await hear('pitch/C4.mp3', '五线谱下加一线')
})

it.each(allKinds)('leads a class through the dynasties and the animal cell by touch in %s', async (kind) => {
  // Playwright refuses tap in a context that was not created with touch.
  const board = await openBoard({ viewport: { width: 1280, height: 720 }, hasTouch: true })
  const page = await board.open('webtool', kind, '#/dynasties')
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap()
  const pressed = () => page.getByRole('button', { pressed: true }).allTextContents()
  await page.getByRole('heading', { name: '夏' }).waitFor()
  expect((await pressed()).map((text) => text.trim())).toEqual(['夏'])
  await tap('清')
  // A second tap on the same dynasty must not release it: exactly one stays pressed.
  await tap('清')
  await page.getByRole('heading', { name: '清' }).waitFor()
  expect((await pressed()).map((text) => text.trim())).toEqual(['清'])

  await page.goto(board.address('webtool', kind, '#/animalCell'))
  const dialog = page.getByRole('dialog', { name: '动物细胞结构示意图' })
  // The second part is tapped while the dialog of the first is open, so the dialog must neither
  // cover the drawing nor need closing, only change its heading.
  for (const part of ['线粒体', '细胞膜']) {
    await tap(part)
    await dialog.getByRole('heading', { name: part }).waitFor()
  }
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'hidden' })
  // Closing the dialog by key also releases the part that had opened it.
  expect(await pressed()).toEqual([])
  if (kind === 'Browser') return expect(await page.getByRole('button', { name: '退出' }).count()).toBe(0)
  await tap('退出')
  await expect.poll(async () => (await board.host(kind)).calls.map(({ name }) => name.toLowerCase())).toContain('closewindow')
})
