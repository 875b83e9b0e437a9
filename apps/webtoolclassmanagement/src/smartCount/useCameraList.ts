import { logFailure } from '@teaching/failure-log'
import { ElMessage } from 'element-plus'
import { onScopeDispose, ref } from 'vue'
import { useI18n } from 'vue-i18n'

/** A virtual camera that teaching software installs; it shows the screen, not the class. */
const screenRecorder = 'screen-capture-recorder'
const checkCamera = '请检查您的摄像头'

/** The cameras that may show the class. The last one listed becomes the current one. */
export function useCameraList(changed: () => void) {
  const { t } = useI18n()
  const cameraList = ref<MediaDeviceInfo[]>([])
  const cameraId = ref('')
  let latestListing = 0

  const devices = navigator.mediaDevices as MediaDevices | undefined
  devices?.addEventListener('devicechange', changed)
  onScopeDispose(() => {
    latestListing++
    devices?.removeEventListener('devicechange', changed)
  })

  /** Answers whether there is a camera to open. */
  async function listCameras(): Promise<boolean> {
    const listing = ++latestListing
    if (!devices) {
      ElMessage.warning(t('classManage.intelligentStatistics.notFindService'))
      return false
    }
    try {
      const listed = await devices.enumerateDevices()
      if (listing !== latestListing) return false
      cameraList.value = listed.filter(({ kind, label }) => kind === 'videoinput' && label !== screenRecorder)
      cameraId.value = cameraList.value[cameraList.value.length - 1]?.deviceId ?? ''
      if (!listed.length) ElMessage.warning(checkCamera)
      return cameraList.value.length > 0
    } catch (error) {
      logFailure('list the cameras', error)
      if (listing === latestListing) ElMessage.warning(checkCamera)
      return false
    }
  }

  function forgetCameras(): void {
    cameraList.value = []
    cameraId.value = ''
  }

  return { cameraList, cameraId, listCameras, forgetCameras }
}
