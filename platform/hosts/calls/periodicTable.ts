/*
 * Tells pages whether a lesson is running and puts their pictures and element records onto the
 * whiteboard. One reader of the state serves both the Windows call and the Qt property.
 */
import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'
import type { HostKind } from '../types.ts'

declare module '../types.ts' {
  interface HostState {
    /** Whether the lesson is running; some hosts say it as text. */
    isTeaching?: boolean | 'true' | 'false'
  }
}

const kinds: HostKind[] = ['Windows', 'QT']
/**
 * Without a stored value the answer is the boolean false; text is passed on as text.
 */
const isTeaching = (host: HostPage) => host.state.isTeaching ?? false

/** The Android host has none of it. */
export default defineHostFeature({
  calls: {
    IsTeaching: { kinds: ['Windows'], run: isTeaching },
    InsertTable: { kinds, run: (host, picture: string) => host.show('InsertTable', { picture }) },
    InsertBroad: {
      kinds,
      run(host, records: string) {
        const { data } = JSON.parse(records) as { data: { id: string; symbol: string; chName: string }[] }
        // One line for each record, such as `1 H 氢`.
        host.show('InsertBroad', { text: data.map(({ id, symbol, chName }) => `${id} ${symbol} ${chName}`).join('\n') })
      },
    },
  },
  qtProperties: { isTeaching },
})
