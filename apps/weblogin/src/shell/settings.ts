const env = import.meta.env

/** The settings of the build. The service's address may also come from the file beside the page, which then wins. */
export const settings = {
  /** The authentication service. */
  serviceAddress: (env.PROD && window._WEB_AUTH_APP_CONF_?.VITE_GLOB_API_URL) || env.VITE_GLOB_API_URL || '',
  /** Opens what the service sends enciphered; 16 characters. */
  payloadKey: env.VITE_PAYLOAD_KEY ?? '',
  /** Enciphers password digests on their way; 16 characters. */
  transportKey: env.VITE_TRANSPORT_KEY ?? '',
  /** Enciphers the remembered accounts; 12 characters. */
  accountHistoryKey: env.VITE_ACCOUNT_HISTORY_KEY ?? '',
  /** Enciphers the session in local storage. */
  storePassphrase: env.VITE_STORE_PASSPHRASE ?? '',
  /** Holds the agreements that a new account asks for. */
  documentServer: env.VITE_DOCUMENT_SERVER ?? '',
  /** What the QR code's panel says in Chinese about the apps that scan it; the catalogue's own text when empty. */
  chineseScanHint: env.VITE_CHINESE_SCAN_HINT ?? '',
  showDebugTools: env.VITE_SHOW_DEBUG_TOOLS === 'true',
}

/** Every local-storage key of this app begins with it. */
export const namespace = 'web-auth-5.5.5-prod'
