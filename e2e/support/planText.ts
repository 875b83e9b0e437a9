import type { Locator, Page } from 'playwright-core'

/** Where the text of a lesson plan is written. While its PDF is drawn a copy stands on the page, which nobody can reach. */
export const planText = (page: Page | Locator): Locator => page.getByRole('textbox', { name: '教案正文' })
