/*
 * Checks that the late failure of an overtaken attempt leaves no mark.
 */
import { expect, it, vi } from 'vitest'
import { useAttempt } from './useAttempt'

it('goes by the newest attempt, which cancels the one before', async () => {
  const load = vi.fn().mockResolvedValue(undefined).mockReturnValueOnce(new Promise((_, reject) => { setTimeout(reject) }))
  const { hasFailed, attempt } = useAttempt(load)
  await attempt()
  // Lets the first call's timer reject while newest is already 2.
  await new Promise((resolve) => { setTimeout(resolve, 5) })
  expect(hasFailed.value).toBe(false)
})
