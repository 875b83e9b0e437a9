import mitt from 'mitt'

/** Events between parts of the app that don't know each other. Features add theirs by declaration merging. */
export interface AppEvents {
  /** The teacher has changed the drive in this window. */
  'drive.changed': undefined
  /** The same in another window. */
  'drive.changedElsewhere': undefined
  /** Shows a page of this app by its route, in the place of the present one or in a tab or window of its own. */
  'app.showPage': { name: string; query: Record<string, string>; isApart: boolean }
}

// mitt wants an index signature, which interfaces open to merging don't have.
export const eventBus = mitt<{ [Name in keyof AppEvents]: AppEvents[Name] }>()
