import { defineStore } from 'pinia'

export interface FileDownload {
  /** The host's id of the file. */
  fsId: string
  /** Percent. */
  progress: number
  [field: string]: unknown
}

/** Files that the host downloads at the page's request, with the progress that it reports. */
export const useFileDownloadStore = defineStore('fileDownload', {
  state: () => ({ queues: [] as FileDownload[] }),
  actions: {
    addQueue(download: FileDownload) {
      if (!this.queues.some(({ fsId }) => fsId === download.fsId)) this.queues.push(download)
    },
    updateQueue(fsId: string, patch: Partial<FileDownload>) {
      const download = this.queues.find((known) => known.fsId === fsId)
      if (download) Object.assign(download, patch)
    },
  },
})
