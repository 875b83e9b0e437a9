import { outerWindow } from '../surroundings'

/** A host object as the native side injects it. */
export type RawHost = Record<string, any> // oxlint-disable-line typescript/no-explicit-any -- native members differ by host and version

export enum WebviewEnv {
  Android = 'Android',
  /** The Qt host. */
  UOS = 'UOS',
  Windows = 'Windows',
}

export enum WebviewGlobal {
  QT = 'qt',
  Window = 'webBrowserObj',
  Android = 'webview_android',
}

/** Where pages outside this app find the functions that take handlers for the host's calls. */
export enum ProviderGlobal {
  Android = 'provide_android',
}

/** A global that the host has set; an embedded page finds it on the window of its container. */
export function hostGlobal<Name extends WebviewGlobal>(name: Name): Window[Name] {
  return window[name] ?? outerWindow[name]
}
