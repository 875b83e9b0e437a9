import { logFailure } from '@teaching/failure-log'
import { openQtHost } from '@teaching/qt-channel'
import { EditorFactory } from '../engine/index.ts'
import { readDeviceConfig } from './deviceConfig.ts'
import { registerEditorParts } from './registerEditorParts.ts'
import { showEditor } from './showEditor.ts'
import { showFirstFormula } from './showFirstFormula.ts'

/** The Qt host sets its transport up a while after the page. */
const qtDelayMs = 500

export function startPage(): void {
  const container = document.getElementById('formulaEditorContainer')!
  const config = readDeviceConfig(window.location.search, window.innerWidth)
  console.log('最终配置：', config)
  registerEditorParts()
  const { deviceType: device, scale, protocol, fontSize: fontsize } = config
  const wrapper = EditorFactory.create(container, { render: { fontsize }, ui: { device, scale, protocol } })
  wrapper.ready((editor) => {
    // The keyboard may still wait for the host's language, but a hidden editor can't take the focus.
    showEditor()
    window.formulaEditor = editor
    void showFirstFormula(editor)
  })
  setTimeout(() => void findQtHost(), qtDelayMs)
}

async function findQtHost(): Promise<void> {
  if (!window.qt) return
  try {
    window.qtCore = await openQtHost()
  } catch (error) {
    logFailure('open the channel to the Qt host', error)
  }
}
