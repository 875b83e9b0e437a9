import { logFailure } from '@teaching/failure-log'
import { computed, ref } from 'vue'

const bytesPerGb = 1024 ** 3
const toGb = (bytes: number) => Math.round(bytes / bytesPerGb * 100) / 100

/** Both sizes in GB with up to two decimals; 0 until they are known. */
export function useSpaceSize() {
  const total = ref(0)
  const used = ref(0)
  const percent = computed(() => (total.value ? Math.min(100, used.value / total.value * 100) : 0))
  let loads = 0

  async function load(): Promise<void> {
    const own = ++loads
    try {
      // The navigation is drawn before the code for requests is there.
      const { getSpaceSize } = await import('./getSpaceSize')
      const { data } = await getSpaceSize()
      if (own !== loads) return
      total.value = toGb(data?.userMaxSpaceSize ?? 0)
      used.value = toGb(data?.beUsedSpaceSize ?? 0)
    } catch (error) {
      logFailure('获取云空间使用情况失败', error)
    }
  }

  return { total, used, percent, load }
}
