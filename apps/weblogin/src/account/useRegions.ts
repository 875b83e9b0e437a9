import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { getAllLocalInfo, type Region } from '../api/verification'

/** The regions that an account can belong to; none when the service gives none. */
export function useRegions() {
  const regions = ref<Region[]>([])
  getAllLocalInfo().then(
    (list) => { regions.value = list || [] },
    (error: unknown) => logFailure('load the regions', error),
  )
  return regions
}
