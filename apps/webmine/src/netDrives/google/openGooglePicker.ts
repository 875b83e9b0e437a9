/*
 * Loads Google's picker library, fetches an access token for one bound drive and shows the picker
 * with it. Opening goes in a fixed order: settings, library, drive id, token, window; a step that
 * fails throws and ends it. Picked documents come back through onPicked, after being brought into
 * one shape whichever way the library names their fields. Preloading shares the library load with
 * opening, but needs no drive.
 */
import { logFailure } from '@teaching/failure-log'
import { once } from '@teaching/painted/once'
import { decryptAes } from '../../shell/http/ciphers'
import { getGoogleNetDriveAccessToken } from '../../shell/services/netDrives'
import { settings } from '../../shell/settings'
import type { PickerDocument, PickerLibrary } from './googlePicker'

/** One document that the teacher has picked. */
export interface PickedGoogleFile {
  id?: string
  name?: string
  mimeType?: string
  url?: string
  embedUrl?: string
  sizeBytes?: number
  resourceKey?: string
  driveId?: string
  parents?: string[]
  parentId?: string
  iconUrl?: string
}

interface PickerOptions {
  netDriveId?: string
  /** All types when missing. */
  mimeTypes?: string[]
  multiselect?: boolean
  /** Lets the teacher add files, too. */
  upload?: boolean
  onPicked?: (files: PickedGoogleFile[]) => void
}

/**
 * One empty setting is enough for false, whichever it is.
 */
export function isGooglePickerConfigured(): boolean {
  return Object.values(settings.googlePicker).every(Boolean)
}

export const ensureGooglePickerLoaded = once(loadLibrary)

async function loadLibrary(): Promise<void> {
  const address = settings.googlePicker.loaderUrl
  // When gapi is already on the page, no second script is added and only the picker module is
  // asked for.
  if (!window.gapi) {
    await new Promise<void>((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), { src: address, async: true })
      script.addEventListener('load', () => resolve())
      script.addEventListener('error', () => {
        // Takes the failed tag out again, so that it doesn't stay behind in the head.
        script.remove()
        reject(new Error(`Failed to load script: ${address}`))
      })
      document.head.append(script)
    })
  }
  await new Promise<void>((resolve) => {
    // An error resolves as well; the check for google.picker below then turns every way of ending
    // up without the library into the same failure.
    if (window.gapi) window.gapi.load('picker', { callback: resolve, onerror: resolve })
    else resolve()
  })
  if (!window.google?.picker) throw new Error('Google Picker 初始化失败')
}

async function getGooglePickerToken(id: string): Promise<string> {
  const { data } = await getGoogleNetDriveAccessToken({ id })
  if (!data) throw new Error('无法获取Google访问令牌')
  const text = decryptAes(data.content, data.offset)
  if (!text) throw new Error('令牌解密失败')
  const accessToken = readToken(text)
  if (!accessToken) throw new Error('访问令牌为空')
  return accessToken
}

function readToken(text: string): string | undefined {
  try {
    // Text that parses to null throws on the property access, which the catch also turns into
    // undefined.
    return (JSON.parse(text) as { accessToken?: string }).accessToken
  } catch {
    // The failure would quote the token.
    return undefined
  }
}

/** Shows Google's own window for the files of a drive. Its failures have texts for the teacher. */
export async function openGooglePicker({ netDriveId, mimeTypes, multiselect = true, upload = true, onPicked }: PickerOptions): Promise<void> {
  if (!isGooglePickerConfigured()) {
    throw new Error('Google Picker 未配置，请补充 VITE_GOOGLE_API_KEY / VITE_GOOGLE_CLIENT_ID / VITE_GOOGLE_APP_ID')
  }
  await ensureGooglePickerLoaded()
  if (!netDriveId) throw new Error('缺少网盘ID，无法获取访问令牌')
  // Fetched anew for each opening; no token is kept here between calls.
  const token = await getGooglePickerToken(netDriveId)
  // The assertions hold because loadLibrary throws when google.picker is missing.
  const picker = window.google!.picker!
  const documents = new picker.DocsView(picker.ViewId.DOCS).setIncludeFolders(true).setSelectFolderEnabled(true)
  // The view takes one comma-separated text: image/png and image/jpeg become
  // "image/png,image/jpeg".
  if (mimeTypes) documents.setMimeTypes(mimeTypes.join(','))
  const builder = new picker.PickerBuilder()
    .setAppId(settings.googlePicker.appId)
    .setDeveloperKey(settings.googlePicker.apiKey)
    .setOAuthToken(token)
    .setOrigin(location.origin)
    .setLocale(document.documentElement.lang || 'zh-CN')
    .setSize(window.innerWidth * 0.8, window.innerHeight * 0.8)
    .setCallback(({ action, docs = [] }) => {
      // Other actions, such as closing the window, are dropped, so onPicked may never be called.
      // The promise of openGooglePicker doesn't wait for a choice either; it settles once the
      // window has been told to show.
      if (action === picker.Action.PICKED) onPicked?.(docs.map((document) => toPickedFile(document, picker)))
    })
    .addView(documents)
    .enableFeature(multiselect ? picker.Feature.MULTISELECT_ENABLED : picker.Feature.NAV_HIDDEN)
  if (upload) builder.addView(new picker.DocsUploadView())
  builder.build().setVisible(true)
}

/** Some versions of the library name a document's fields by constants. */
export function toPickedFile(document: PickerDocument, { Document: fields }: Pick<PickerLibrary, 'Document'>): PickedGoogleFile {
  // Goes through the constant to the field: if fields.NAME is "title", read('NAME') gives
  // document.title. The cast checks nothing at run time.
  const read = (name: string) => document[fields[name] ?? ''] as string | undefined
  const { id, sizeBytes, driveId, parents, parentId } = document
  const url = document.url ?? read('URL')
  const embedUrl = document.embedUrl ?? read('EMBED_URL')
  // THUMBNAILS may lead to a list instead of a text, so only a string counts; otherwise the icon
  // comes from the plain fields further down.
  const named = [read('ICON_URL'), read('THUMBNAILS')].find((value) => typeof value === 'string')
  return {
    id,
    name: document.name ?? read('NAME'),
    mimeType: document.mimeType ?? read('MIME_TYPE'),
    url,
    embedUrl,
    sizeBytes,
    driveId,
    parents,
    parentId,
    iconUrl: named ?? document.iconUrl ?? document.iconUrl64 ?? document.thumbnails?.[0]?.url,
    resourceKey: document.resourceKey ?? read('RESOURCE_KEY') ?? read('DRIVE_RESOURCE_KEY') ?? keyOf(url) ?? keyOf(embedUrl),
  }
}

function keyOf(address: string | undefined): string | undefined {
  // Parsing is tested first because new URL throws on a missing or malformed address. An address
  // ending in ?resourcekey=0-ab gives "0-ab"; without that parameter the null becomes undefined,
  // and the caller tries the next source.
  return URL.canParse(address ?? '') ? new URL(address!).searchParams.get('resourcekey') ?? undefined : undefined
}

/** For the next time. */
export function preloadGooglePicker(): void {
  // A failure is only logged, as nobody is waiting for the picker yet.
  if (isGooglePickerConfigured()) ensureGooglePickerLoaded().catch((error: unknown) => logFailure('load the picker ahead', error))
}
