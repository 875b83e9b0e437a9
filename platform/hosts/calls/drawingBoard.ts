/*
 * Puts a page's picture onto the whiteboard, on Windows and Qt hosts.
 */
import { defineHostFeature } from '../calls.ts'

export default defineHostFeature({
  calls: {
    SaveImage: { kinds: ['Windows', 'QT'], run: (host, picture: string) => host.show('SaveImage', { picture }) },
  },
})
