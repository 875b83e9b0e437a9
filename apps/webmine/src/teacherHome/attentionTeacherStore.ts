import { defineStore } from 'pinia'
import type { TeacherAttentionInfo } from '../resourceShare/shareAttentionApi'
import { persistOptions } from '../shell/persistOptions'
import type { ListedPack } from './packs/listedPack'

/** The homepage that is open, and the pack that was opened there last. */
export const useAttentionTeacherStore = defineStore('attentionTeacher', {
  state: () => ({
    attentionInfo: undefined as TeacherAttentionInfo | undefined,
    teacherId: '',
    schoolId: '',
    navPackInfo: undefined as ListedPack | undefined,
    /** Who looks at it: the next teacher must see nothing of this. */
    userId: '',
  }),
  actions: {
    setAttentionInfo(info: TeacherAttentionInfo | undefined) {
      this.attentionInfo = info
    },
    setTeacherId(id: string) {
      this.teacherId = id
    },
    setSchoolId(id: string) {
      this.schoolId = id
    },
    setPackSubList(pack: ListedPack | undefined) {
      this.navPackInfo = pack
    },
  },
  persist: persistOptions('attentionTeacher'),
})
