/*
 * Stores one posted file in the world's object store, under the key that came with it.
 */
import type { UploadedFile } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { objects } from '../storage/ObjectStore.ts'

/** The way for single files around the storage's own client. */
export default defineService({
  base: '/services/gateway',
  routes: {
    'POST /files': ({ world, body }) => {
      const { key, file } = body as { key?: string; file?: UploadedFile }
      // A key outside the folder gets the same refusal as a missing file, before anything is
      // stored.
      if (!key?.startsWith('feedback/') || !file?.bytes) return oldSystem.refusal('文件不能为空')
      objects(world).put(key, file.type, { chunks: [file.bytes], size: file.bytes.length })
      return oldSystem.success()
    },
  },
})
