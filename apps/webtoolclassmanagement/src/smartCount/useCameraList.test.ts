import { ElMessage } from 'element-plus'
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { LocalI18n } from '../shell/locale/LocalI18n'
import { useCameraList } from './useCameraList'

const device = (kind: string, deviceId: string, label = deviceId) => ({ kind, deviceId, label })

function open() {
  const app = createApp({ setup: () => ({ cameras: useCameraList(() => {}) }), render: () => null }).use(LocalI18n.getInstance().i18n)
  return (app.mount(document.createElement('div')) as unknown as { cameras: ReturnType<typeof useCameraList> }).cameras
}

it.each([
  ['two cameras and a recorder', [device('videoinput', 'A'), device('videoinput', 'R', 'screen-capture-recorder'), device('videoinput', 'B')], ['A', 'B'], 'B', 0],
  ['a microphone only', [device('audioinput', 'M')], [], '', 0],
  ['nothing', [], [], '', 1],
])('makes of %s the cameras of the class', async (_case, listed, ids, current, warnings) => {
  vi.stubGlobal('navigator', { mediaDevices: { enumerateDevices: async () => listed, addEventListener() {} } })
  const warning = vi.spyOn(ElMessage, 'warning')
  const { cameraList, cameraId, listCameras } = open()
  expect(await listCameras()).toBe(ids.length > 0)
  expect(cameraList.value.map(({ deviceId }) => deviceId)).toEqual(ids)
  expect(cameraId.value).toBe(current)
  expect(warning).toHaveBeenCalledTimes(warnings)
})
