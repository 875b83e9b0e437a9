import { createHash, randomBytes } from 'node:crypto'
import { mkdtemp, readdir, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { decryptCbc } from '../../packages/ciphers/src/index.ts'
import { appSettings } from '../../platform/server/appSettings.ts'
import { longestGap, watchFrames } from './frames.ts'
import { median } from './median.ts'

const megabyte = 1024 * 1024
const pieceSize = 4 * megabyte
const assets = join(import.meta.dirname, '../../apps/webmine/dist/platform/assets')

/**
 * How long a long video takes into Baidu Netdisk, as a ratio to its pieces alone, and how smooth the page stays
 * meanwhile. `address` is a page of the teacher space with a field for files.
 */
export async function benchDriveUpload(page: Page, address: string): Promise<{ ratio: number; longestGap: number }> {
  const folder = await mkdtemp(join(tmpdir(), 'drive-'))
  try {
    const file = join(folder, 'lesson.mp4')
    const bytes = randomBytes(200 * megabyte)
    await writeFile(file, bytes)
    const digests = Array.from({ length: bytes.length / pieceSize }, (_, index) =>
      createHash('md5').update(bytes.subarray(index * pieceSize, (index + 1) * pieceSize)).digest('hex'))
    await page.addInitScript('globalThis.__name = (named) => named')
    await page.goto(address)
    await page.setInputFiles('input[type=file]', file)
    const token = await readToken(page)
    const module = `/assets/${(await readdir(assets)).find((name) => name.startsWith('BaiduPanUploader-'))}`
    const ratios: number[] = []
    const gaps: number[] = []
    // Each upload against the plain one right before it, as the machine's other work comes and goes.
    for (let round = 0; round < 5; round++) {
      const plainMs = await page.evaluate(sendPieces, { token, digests, pieceSize })
      await page.evaluate(watchFrames)
      ratios.push(await page.evaluate(uploadWhole, { token, module }) / plainMs)
      gaps.push(await page.evaluate(longestGap))
    }
    return { ratio: median(ratios), longestGap: median(gaps) }
  } finally {
    await rm(folder, { recursive: true })
  }
}

/** The token of the demo teacher's first drive, as the service hands it to pages. */
async function readToken(page: Page): Promise<string> {
  const host = await fetch(`http://localhost:${new URL(page.url()).port}/control/demo/host/Windows`)
  const { state } = (await host.json()) as { state: { newToken: string } }
  const { ossOptions, secretIv } = await page.evaluate(async (accessToken) => {
    const ask = async (path: string) => {
      const reply = await fetch(`/services/gateway/api/resource/network/disk/${path}`, { headers: { Authorization: `Bearer ${accessToken}` } })
      return ((await reply.json()) as { data: any }).data // oxlint-disable-line typescript/no-explicit-any -- replies differ by path
    }
    const [drive] = await ask('getNetworkDiskList?bizType=2')
    return ask(`getNetworkDiskVoucher?id=${drive.id}`)
  }, state.newToken)
  return decryptCbc(ossOptions, appSettings('webmine').VITE_CREDENTIAL_KEY!, secretIv)
}

/** Runs in the page: the same pieces, one after another, with digests that are known already. */
async function sendPieces({ token, digests, pieceSize: size }: { token: string; digests: string[]; pieceSize: number }): Promise<number> {
  const file = document.querySelector<HTMLInputElement>('input[type=file]')!.files![0]!
  const path = '/plain.mp4'
  const announcement = new URLSearchParams({ path, size: String(file.size), block_list: JSON.stringify(digests) })
  const reply = await fetch(`/services/netdisk/other-api/pan-baidu-xpan/file?method=precreate&access_token=${token}`, { method: 'POST', body: announcement })
  const { uploadid } = (await reply.json()) as { uploadid: string }
  const startedAt = performance.now()
  for (const index of digests.keys()) {
    const body = new FormData()
    body.append('file', file.slice(index * size, (index + 1) * size))
    const query = new URLSearchParams({ access_token: token, path, uploadid, partseq: String(index) })
    await (await fetch(`/services/netdisk/other-api/pan-baidu-pcs/superfile2?${query}`, { method: 'POST', body })).json()
  }
  return performance.now() - startedAt
}

/** Runs in the page: the app's own uploader, from its digests to the finished file. */
async function uploadWhole({ token, module }: { token: string; module: string }): Promise<number> {
  const { BaiduPanUploader } = await import(module) as { BaiduPanUploader: new (config: object) => { multipartUpload: (file: File, options: object) => Promise<unknown> } }
  const file = document.querySelector<HTMLInputElement>('input[type=file]')!.files![0]!
  const startedAt = performance.now()
  await new BaiduPanUploader({ accessToken: token, appName: 'bench' }).multipartUpload(file, { folder: '' })
  return performance.now() - startedAt
}
