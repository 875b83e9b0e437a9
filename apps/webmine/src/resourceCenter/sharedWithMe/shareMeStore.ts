import { defineStore } from 'pinia'
import type { ReceivedShare } from '../myResourceApi'

/** Only a pending share offers anything to do; the other states are final. */
export enum ShareReceiveState {
  Pending = 1,
  Received = 2,
  Ignored = 3,
}

export interface ListedShare extends ReceivedShare {
  id: string
  state: ShareReceiveState
}

/** The share whose detail is open. */
export const useShareMeStore = defineStore('shareMe', {
  state: () => ({ userId: '', detail: undefined as ListedShare | undefined }),
  actions: {
    setShareDetail(share: ListedShare) {
      this.detail = share
    },
  },
})
