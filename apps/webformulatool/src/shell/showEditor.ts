/** Puts the editor in the place of the sign that it loads. */
export function showEditor(): void {
  document.getElementById('formula-loading')?.remove()
  const editor = document.getElementById('formulaEditorContainer')
  // It is gone when the page has failed meanwhile.
  if (!editor) return
  editor.style.visibility = 'visible'
  // What is typed from now on counts.
  editor.querySelector('input')?.focus()
}
