import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { build } from 'vite'
import { readAddress } from '../../platform/server/address.ts'
import { appSettings } from '../../platform/server/appSettings.ts'
import type { Access } from './uploadPageScript.ts'

let built: Promise<string> | undefined

/**
 * Opens a page with the uploads' package alone, on the origin of one of the local platform's apps: `window.uploads`,
 * and `window.openStorage()` with the access of the teacher who is signed in there.
 */
export async function openUploadPage(page: Page, address: string): Promise<void> {
  const { origin, host, port } = new URL(address)
  const place = readAddress(host)
  if (place.place !== 'app') throw new Error(`${address} is no address of an app`)
  const session = await fetch(`http://localhost:${port}/control/${place.board}/host/Windows`)
  const { state } = (await session.json()) as { state: { oldToken: string } }
  const access: Access = { token: state.oldToken, key: appSettings('webmine').VITE_CREDENTIAL_KEY! }

  // The document has to come from the platform itself, and its "not found" will do. Intercepting a request
  // instead would slow all uploads of the page down tenfold.
  await page.goto(`${origin}/uploads`)
  await page.setContent('<input type="file">')
  await page.addScriptTag({ type: 'module', content: await (built ??= bundle()) })
  await page.waitForFunction(() => 'openStorage' in window)
  await page.evaluate((given) => { window.uploadAccess = given }, access)
}

async function bundle(): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      target: 'chrome87',
      rolldownOptions: { input: join(import.meta.dirname, 'uploadPageScript.ts'), output: { codeSplitting: false } },
    },
  })
  return (result as { output: { code: string }[] }).output[0]!.code
}
