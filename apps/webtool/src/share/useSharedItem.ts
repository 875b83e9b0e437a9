import { ref, shallowRef } from 'vue'
import { useRoute } from 'vue-router'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'
import { getShareResourceInfo } from '../sharedItems/services'
import { describeItem, type SharedItem } from './sharedItem'
import { decodeSharePayload } from '../sharedItems/sharePayload'

/** What a landing page shows: nothing, the question for the code, the end of the link, or the shared item. */
type ShareView = 'empty' | 'gate' | 'expired' | 'item'

/** Opens the link of the page's address: its code and its end first, then the item. */
export function useSharedItem() {
  const { t } = useI18n()
  const payload = decodeSharePayload(useRoute().query.share)
  const item = shallowRef<SharedItem>()
  const view = ref<ShareView>('empty')
  const typedCode = ref('')
  const isLoading = ref(false)
  const hasFailed = ref(false)

  if (payload?.expiry && payload.expiry < Date.now()) view.value = 'expired'
  else if (payload?.extractionCode) view.value = 'gate'
  else if (payload) void load()

  function openWithCode(): void {
    if (!typedCode.value) showToast(t('editor.shareModal.validCode'), 'warning')
    else if (typedCode.value !== payload?.extractionCode) showToast(t('editor.shareModal.validFailedCode'), 'warning')
    else void load()
  }

  async function load(): Promise<void> {
    if (isLoading.value) return
    isLoading.value = true
    hasFailed.value = false
    try {
      const info = await getShareResourceInfo(payload!.infoQuery)
      if (info) {
        item.value = describeItem(info)
        view.value = 'item'
      } else {
        showToast('没有数据哦', 'error')
        // No code opens what has been deleted.
        view.value = 'empty'
      }
    } catch {
      // The visitor has been told.
      hasFailed.value = true
    }
    isLoading.value = false
  }

  return { payload, item, view, typedCode, isLoading, hasFailed, load, openWithCode }
}
