/*
 * Holds the built apps against an old Chromium, and skips everything when none could be launched.
 * Two tests compare what the code asks for with what the browser knows: styles are tried in a
 * blank page, functions and selectors in both a current and the old browser. The others run the
 * apps there and watch for errors, a failed download, pasted lists, inert fields and unsaved work.
 * The style test reads the dist folders, so the apps must be built first.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { parse } from 'postcss'
import { describe, expect, it } from 'vitest'
import { askedOfBrowser, findKnown } from './support/askedOfBrowser.ts'
import { openBoard } from './support/Board.ts'
import { launchOldBrowser } from './support/oldBrowser.ts'

/**
 * Awaited at the top, because skipIf needs the answer while the tests are being collected.
 */
const old = await launchOldBrowser()
const openOldBoard = () => openBoard({ viewport: { width: 1280, height: 720 } }, Promise.resolve(old!))

/**
 * One match with a height is enough, so hidden matches ahead of it do not matter.
 */
const isShown = (page: Page, selector: string) =>
  page.waitForFunction((wanted) => [...document.querySelectorAll(wanted)].some((element) => element.clientHeight), selector)

/** What old web views pass over without harm: small looks, the speed of long plans, and the newer of two forms. */
const dispensable = /^(accent-color|scrollbar-width|contain-intrinsic-size|-moz-.*|mask)$|::-m(s|oz)-|:is\(|:has\(\.plan-card\)/

/** What a style sheet asks of the browser. */
function readStyles(file: string) {
  const styles = { atRules: [] as string[], selectors: [] as string[], declarations: [] as [name: string, value: string][] }
  parse(readFileSync(file, 'utf8')).walk((node) => {
    if (node.type === 'atrule') styles.atRules.push(node.name)
    // Keyframe steps such as "50%" are rules to postcss too, but querySelector would throw on
    // them.
    if (node.type === 'rule' && !/^(from|to|[\d.]+%)/.test(node.selector)) styles.selectors.push(node.selector)
    // Leaves out what stands directly in an at-rule, such as the src of a font-face, and custom
    // properties, which take nearly any value.
    if (node.type === 'decl' && node.parent?.type === 'rule' && !node.variable) styles.declarations.push([node.prop, node.value])
  })
  return styles
}

describe.skipIf(!old)('in Chromium 87', () => {
  it('reads all styles', async () => {
    const page = await old!.newPage()
    const apps = join(import.meta.dirname, '../apps')
    const files = readdirSync(apps).flatMap((app) =>
      readdirSync(join(apps, app, 'dist/platform'), { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.css')).map((name) => join(app, 'dist/platform', name)))
    const refused: string[] = []
    for (const file of files) {
      const unknown = await page.evaluate(({ atRules, selectors, declarations }) => [
        ...atRules.filter((name) => !['media', 'keyframes', 'font-face', 'supports', 'charset'].includes(name)),
        ...declarations.filter(([name, value]) => !CSS.supports(name, value)).map(([name]) => name),
        ...selectors.filter((selector) => {
          try {
            // Gives undefined for a selector that parses, whether or not it matches, so only those
            // that throw stay in the list.
            return void document.querySelector(selector)
          } catch {
            return true
          }
        }),
      ], readStyles(join(apps, file)))
      refused.push(...unknown.filter((name) => !dispensable.test(name)).map((name) => `${file}: ${name}`))
    }
    expect(refused).toEqual([])
  })

  // Reading all code takes its time.
  it('has all functions and selectors that the apps ask for', { timeout: 300_000 }, async () => {
    const asked = askedOfBrowser()
    const [now, then] = await Promise.all([openBoard(), openOldBoard()].map(async (opening) => {
      // A page that has got what we add to old browsers.
      const page = await (await opening).open('webformulatool', 'Browser')
      return findKnown(page, asked)
    }))
    const places = new Map([...asked.members, ...asked.selectors])
    // Names that the current browser lacks as well, such as the apps' own methods, drop out here.
    expect(now!.filter((name) => !then!.includes(name)).map((name) => `${places.get(name)}: ${name}`)).toEqual([])
  })

  it.each([
    ['weblogin', '', 'button'],
    ['webmine', '#/workbench/index', '.creation .ratio'],
    ['webtool', '#/calculator', 'output'],
    ['webtoolclassmanagement', '', 'fieldset li'],
    ['webformulatool', '?device=pc', '.formula-editor button'],
  ])('%s starts, and hears keys', async (app, route, sign) => {
    const board = await openOldBoard()
    const page = await board.context.newPage()
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(error.message))
    await page.goto(board.address(app, 'Windows', route))
    await isShown(page, sign)
    for (const key of ['Tab', 'Enter', 'Escape']) await page.keyboard.press(key)
    expect(errors).toEqual([])
  })

  it('opens what has failed to load once the line is back, in the same page', async () => {
    const board = await openOldBoard()
    let failures = 0
    // The first request sees 0 and is aborted, the second sees 1 and goes through. More than one
    // failure counted thus means that the app asked again.
    await board.context.route('**/assets/DiagramCanvas*.js', (route) => (failures++ ? route.continue() : route.abort()))
    const page = await board.open('webtool', 'Windows', '#/physicalMap')
    // A reload would bring back the app's own title, so this one tells whether the page stayed.
    await page.evaluate(() => { document.title = 'still here' })
    await isShown(page, 'svg .lf-base, .lf-graph')
    expect([failures > 1, await page.title()]).toEqual([true, 'still here'])
  })

  it('takes lists into a plan, rests what is inert, and asks before an unsaved plan goes', async () => {
    const board = await openOldBoard()
    const page = await board.open('webtool', 'Browser', '#/editor')
    await isShown(page, '.ProseMirror')
    // Saving must fail, or the plan would no longer be unsaved when the page is left.
    await board.fault({ path: 'addOrEditTeachingPlan', status: 500 })
    await page.evaluate(() => {
      const clipboardData = new DataTransfer()
      clipboardData.setData('text/html', '<ul><li>种子</li><li>发芽</li></ul>')
      document.querySelector('.ProseMirror')!.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
    })
    // Matches only if a list directly follows another, so the two pasted items must not share one.
    await isShown(page, '.ProseMirror ul + ul li')

    expect(await page.evaluate(() => {
      const field = document.body.appendChild(document.createElement('input'))
      // Tried before and after: the first true shows that the field could take focus at all, so
      // the later false is due to inert, which Chromium 87 does not know by itself.
      const canTakeFocus = () => {
        field.focus()
        return document.activeElement === field
      }
      const free = canTakeFocus()
      field.inert = true
      return [free, canTakeFocus(), getComputedStyle(field).pointerEvents]
    })).toEqual([true, false, 'none'])

    // Browsers ask before leaving only when the user has touched the page, and the scripted paste
    // does not count.
    await page.mouse.click(640, 300)
    const question = page.waitForEvent('dialog')
    // Not awaited, since the reload cannot end before the question is answered below.
    void page.reload().catch(() => {})
    expect((await question).type()).toBe('beforeunload')
    await (await question).accept()
  })
})
