import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

it('opens the whiteboards at one address', async () => {
  const board = await openBoard()
  const page = await board.context.newPage()
  await page.goto(board.door)
  for (const name of ['Windows', 'Qt', 'Android', 'Browser']) expect(await page.getByRole('tab', { name }).count()).toBe(1)
})
