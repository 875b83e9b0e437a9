export const WINDOWS_NAMESPACE = 'webBrowserObj'
export const QT_NAMESPACE = 'webview_qt'
export const ANDROID_NAMESPACE = 'webview_android'

export type HostNamespace = typeof WINDOWS_NAMESPACE | typeof QT_NAMESPACE | typeof ANDROID_NAMESPACE

/** A host object as the native side injects it. */
export type HostObject = Record<string, any> // oxlint-disable-line typescript/no-explicit-any -- native members differ by host and version

// Each test looks afresh: a host may set its globals late.
export const isWindowsHost = () => Boolean(window[WINDOWS_NAMESPACE])
/** The transport tells the Qt host; its object must stand ready, since this app opens no channel. */
export const isQtHost = () => Boolean(window.qt)
export const isAndroidHost = () => Boolean(window[ANDROID_NAMESPACE])
export const isInHost = () => isWindowsHost() || isQtHost() || isAndroidHost()
