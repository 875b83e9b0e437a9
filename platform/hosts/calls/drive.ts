import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

declare module '../types.ts' {
  interface HostState {
    /** Ids of the files that the host has downloaded. */
    downloadedFiles?: string[]
    /** The file that the host sends when a page has chosen a place for it. */
    fileToSave?: { name: string; text: string }
  }
}

/** The lesson-preparation app is one of the servers that pages ask for. */
const lessonPreparation = '2'

const pictures = /\.(png|jpe?g|gif|webp|svg)$/i

function showFile(host: HostPage, call: string, name: string, address: string): void {
  host.show(call, pictures.test(address) ? { picture: address, text: name } : { text: name })
}

/** Loads the file, tells the page how far it is, and opens it. */
async function download(host: HostPage, _drive: string, address: string, name: string, fsId: string): Promise<void> {
  const tell = (progress: number) => host.callPage('update_download_progress', JSON.stringify({ fsId, progress }))
  tell(10)
  const response = await fetch(address)
  if (!response.ok) return host.show('getFileDownloadUrl', { text: `${name}: ${response.status}` })
  await response.blob()
  tell(100)
  host.remember({ downloadedFiles: [...host.state.downloadedFiles ?? [], fsId] })
  showFile(host, 'getFileDownloadUrl', name, address)
  // New courseware takes the place of the window in which it was made.
  if (location.hash.startsWith('#/courseware/create')) host.closeWindow()
}

/**
 * Sends the file as Base64 text, cut anywhere and with two pieces in the wrong order, as hosts do; Android's own
 * encoder breaks it into lines. A drive's id makes it one for an external drive.
 */
function transferFile(host: HostPage, parentId: string, netDriveId = ''): void {
  const { name, text } = host.state.fileToSave ?? { name: '今日板书.txt', text: '水的循环：蒸发 → 凝结 → 降水\n'.repeat(40) }
  const encoded = btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))
  const base64 = host.kind === 'Android' ? encoded.replace(/.{76}/g, '$&\n') : encoded
  const length = Math.max(1001, Math.ceil(base64.length / 40))
  const pieces = base64.match(new RegExp(`[^]{1,${length}}`, 'g')) ?? ['']
  const order = [...pieces.keys()].sort((one, other) => Number(one === 0) - Number(other === 0))
  const fileId = `board-${Date.now()}`
  for (const index of order) {
    if (host.kind === 'Android') {
      const chunk = { fileId, fileName: name, chunkIndex: index, chunkData: pieces[index], totalChunks: pieces.length, parentId, netDriveId }
      host.callPage('receive_file_chunk_v2', chunk)
    } else if (netDriveId) {
      host.callPage('receive_file_chunk_v2', fileId, name, index, pieces[index], pieces.length, parentId, netDriveId)
    } else {
      host.callPage('receive_file_chunk', fileId, name, index, pieces[index], pieces.length, parentId)
    }
  }
}

export default defineHostFeature({
  calls: {
    checkFileIsDownloaded: {
      run: (host, fileId: string) => JSON.stringify({ isExist: host.state.downloadedFiles?.includes(fileId) ?? false }),
      signal: true,
    },
    getFileDownloadUrl: (host, ...args: [string, string, string, string]) => void download(host, ...args),
    openFile: (host, _fileId: string, name: string, path: string) => showFile(host, 'openFile', name, path),
    startTransferFile: { run: (host, parentId: string) => void setTimeout(() => transferFile(host, parentId), 300), kinds: ['Windows', 'Android'] },
    startTransferFileV2: {
      run: (host, netDriveId: string, target: string) => void setTimeout(() => transferFile(host, target, netDriveId), 300),
      kinds: ['Windows', 'Android'],
    },
    getWebServerUrl: (host, type: string) => (String(type) === lessonPreparation ? host.addressOf('webtool') : ''),
    openVideoRecord: { run: (host) => host.show('openVideoRecord', { text: '微课录制' }), kinds: ['Windows', 'QT'] },
  },
})
