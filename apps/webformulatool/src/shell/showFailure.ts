import { logFailure } from '@teaching/failure-log'

/** Without its editor the page would stay empty. */
export function showFailure(error: unknown): void {
  logFailure('start the formula editor', error)
  const message = document.createElement('p')
  message.className = 'formula-failure'
  message.setAttribute('role', 'alert')
  message.textContent = navigator.language.includes('zh')
    ? '公式编辑器无法打开，请关闭后重试。'
    : 'The formula editor could not be opened. Please close it and try again.'
  document.getElementById('formula-loading')?.remove()
  // Its keys would wait for ever.
  document.getElementById('formulaEditorContainer')?.remove()
  document.body.append(message)
}
