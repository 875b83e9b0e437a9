import type { Locator } from 'playwright-core'

/** Clicks as long as a hand does. Editors put the cursor back a moment after they get the focus, over the first key of a faster one. */
export const clickText = (text: Locator) => text.click({ delay: 50 })
