/*
 * Describes a drawing board as a payload with a link that shows it again, and hands it to the
 * whiteboard around this page as JSON.
 */
import { WebServerType } from '@teaching/host'
import { getWebServerUrl } from '../shell/getWebServerUrl'
import { insertIntoBoard } from '../shell/host/tellHost'
import type { NetpadBoard } from './netpadApi'

/** What the whiteboard keeps of a board; `webUrl` shows it again. */
export interface InsertPainterPayload {
  id: number
  srcId: number
  title: string
  auth: number
  imageUrl: string
  prefixUrl: string
  webUrl: string
}

/**
 * Without a server address the link leads to the current host, otherwise to a hash route of that
 * server. Values are encoded one by one, so a title such as A&B stays one parameter, A%26B.
 */
export function describeBoard({ id, srcId, resourceName, isShare, path }: NetpadBoard, webServer: string): InsertPainterPayload {
  const prefixUrl = webServer ? `${webServer}#/previewNetpad` : `https://${location.host}/previewNetpad`
  const query = Object.entries({ id, srcId, title: resourceName, auth: isShare }).map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
  return { id, srcId: Number(srcId), title: resourceName, auth: isShare, imageUrl: path, prefixUrl, webUrl: `${encodeURI(prefixUrl)}?${query.join('&')}` }
}

export async function insertBoard(board: NetpadBoard): Promise<void> {
  // Outside the host's web view nothing is inserted, and the caller gets no error.
  if (!window._webview) return
  const text = getWebServerUrl(WebServerType.PREPARED_INSTRUCTION).then((webServer) => JSON.stringify(describeBoard(board, webServer)))
  await insertIntoBoard('insert a drawing board', text, (host, payload) => host.insertPainter(payload))
}
