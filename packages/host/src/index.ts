/** The native hosts that show the pages. What each offers, and under which names, differs by app. */
export enum HostKind {
  Windows = 'Windows',
  QT = 'QT',
  Android = 'Android',
}

/** Each host sets a global of its own before the page starts; some set it late. */
const marks = [
  ['webBrowserObj', HostKind.Windows],
  ['qt', HostKind.QT],
  ['webview_android', HostKind.Android],
] as const

/**
 * Inside the teacher space an app's code runs in a window of its own that nobody sees: hosts, framed pages and browsers
 * know only the one around it.
 */
export const outerWindow = ((globalThis as { rawWindow?: unknown }).rawWindow ?? globalThis) as typeof globalThis & Window

/** Undefined in a plain browser. */
export function findHostKind(): HostKind | undefined {
  return marks.find(([name]) => Object(outerWindow)[name])?.[1]
}

/** A host that never answers must not hold a teacher up for longer. */
export const hostAnswerLimitMs = 5000

/** What a page function answers to the host when its handler gives nothing. */
export enum HostCallResult {
  FAILED = '0',
  SUCCESS = '1',
}

/** The companion web servers whose addresses hosts know. */
export enum WebServerType {
  TEACHING_ZUMBRA = '1',
  /** Serves the teaching tools. */
  PREPARED_INSTRUCTION = '2',
  RESOURCE_REPLACEMENT = '3',
  MATH_FORMULA = '5',
}

/** A file's name may come from a colleague: for the host it names no folder, and nothing that its disk can't hold. */
export const toHostName = (fileName: string) => fileName.replace(/[\\/:*?"<>|]/g, '_')
