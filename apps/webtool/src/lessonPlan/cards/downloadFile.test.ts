import { expect, it, vi } from 'vitest'
import type { WebViewFacade } from '../../shell/host/WebViewFacade'
import { downloadFile } from './downloadFile'

/**
 * Vitest lifts `vi.mock` above the imports, so the spy has to be hoisted too.
 */
const beginDownload = vi.hoisted(() => vi.fn())
vi.mock('../../shell/host/tellHost', () => ({
  async tellHost(_action: string, tell: (host: Partial<WebViewFacade>) => void) {
    tell({ beginDownload })
    return true
  },
}))

it('gives hosts an address that holds the whole name', async () => {
  await downloadFile('/files/第1课 #2.docx', '第1课 #2.docx')
  // A bare `#` would start a fragment and cut the name off there.
  expect(beginDownload).toHaveBeenCalledWith('/files/第1课 %232.docx')
})
