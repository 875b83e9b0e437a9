import mitt from 'mitt'

/** What others must know of a change to leave a folder that is gone, or call it by its new name. */
export interface DriveChange {
  deletedIds?: string[]
  renamed?: { id: string; name: string }
}

/** Events between parts of the app that don't know each other. Features add theirs by declaration merging. */
export interface AppEvents {
  /** The session is over, and the teacher is to sign in anew. */
  'home.showLoginDialog': boolean
  /** The teacher has changed the drive in this window. */
  'drive.changed': DriveChange | undefined
  /** The same in another window. */
  'drive.changedElsewhere': DriveChange | undefined
  /** Shows a page of this app by its route, in the place of the present one or in a tab or window of its own. */
  'app.showPage': { name: string; query: Record<string, string>; isApart: boolean }
}

// mitt wants an index signature, which interfaces open to merging don't have.
export const eventBus = mitt<{ [Name in keyof AppEvents]: AppEvents[Name] }>()
