import { defineHostFeature } from '../calls.ts'

/** A window that begins with a board was opened from the whiteboard. */
const showsInsertedBoard = location.href.includes('/previewNetpad')

export default defineHostFeature({
  calls: {
    isInsert: () => String(showsInsertedBoard),
    insertPainter(host, text: string) {
      const { title, imageUrl, webUrl } = JSON.parse(text) as Record<string, string>
      const route = `#/previewNetpad?${webUrl!.split('?').slice(1).join('?')}`
      host.show('insertPainter', { picture: imageUrl, text: title, viewer: { title: title!, app: 'webtool', route, width: 960, height: 640 } })
    },
  },
})
