import { defineHostFeature } from '../calls.ts'
import { drawPoem, type InsertedPoem } from '../drawPoem.ts'
import type { HostPage } from '../HostPage.ts'
import type { HostKind } from '../types.ts'

const desktop: HostKind[] = ['Windows', 'QT']

/** The flag tells a poem that the teacher has just written from one of the library. */
function insertPoem(host: HostPage, poem: string, _isNew: boolean): void {
  const picture = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(drawPoem(JSON.parse(poem) as InsertedPoem))}`
  host.show('InsertGuShiCi', { picture })
}

export default defineHostFeature({
  calls: {
    InsertGuShiCi: { run: insertPoem, kinds: desktop },
    insertGuShiCi: { run: insertPoem, kinds: ['Android'] },
    goLogin: {
      run: (host) => host.openWindow(host.addressOf('weblogin')),
      kinds: ['Windows', 'Android'],
    },
  },
})
