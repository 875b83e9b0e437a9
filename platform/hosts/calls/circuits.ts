/*
 * Shows a page's picture on the whiteboard through one call with two spellings, split by kind of
 * host.
 */
import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'
import type { HostKind } from '../types.ts'

const desktop: HostKind[] = ['Windows', 'QT']

/**
 * Binds the name beforehand, because run receives the host and the page's arguments but not the
 * name called.
 */
const insertPicture = (call: string) => (host: HostPage, picture: string) => host.show(call, { picture })

/** What the classroom tools hand to the whiteboard. */
export default defineHostFeature({
  calls: {
    InsertPhysicalMapPng: { kinds: desktop, run: insertPicture('InsertPhysicalMapPng') },
    insertPhysicalMapPng: { kinds: ['Android'], run: insertPicture('insertPhysicalMapPng') },
  },
})
