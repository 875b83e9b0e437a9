import { type DigestOptions, digestPieces } from './digestPieces'

/** Works for `digestsOf`: takes one file and answers its digests, or nothing when it can't be read. */
self.addEventListener('message', async ({ data: { file, options } }: MessageEvent<{ file: Blob; options: DigestOptions }>) => {
  const digests = await digestPieces(file, options).catch(() => undefined)
  self.postMessage(digests) // oxlint-disable-line unicorn/require-post-message-target-origin -- goes to the page
})
