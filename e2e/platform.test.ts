/*
 * Opens the board's entry page, checks that it offers a tab for each of four platforms, then
 * starts the teacher space from the Qt tab and waits for the storage figure inside its iframe.
 */
import { it } from 'vitest'
import { openBoard } from './support/Board.ts'

it('opens the whiteboards at one address', async () => {
  const board = await openBoard()
  const page = await board.context.newPage()
  await page.goto(board.door)
  for (const name of ['Windows', 'Qt', 'Android', 'Browser']) await page.getByRole('tab', { name }).waitFor()
  await page.getByRole('tab', { name: 'Qt' }).click()
  await page.getByLabel('Find a window').fill('teacher')
  await page.getByRole('button', { name: 'Teacher space' }).click()
  await page.frameLocator('iframe').getByText('GB / 5GB').waitFor()
})
