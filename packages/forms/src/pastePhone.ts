/** Chats and contacts write numbers with blanks, and with invisible signs around them. A field for eleven characters would cut them, and nobody sees a blank at the end. */
export function pastePhone(event: ClipboardEvent): void {
  event.preventDefault()
  document.execCommand('insertText', false, event.clipboardData!.getData('text').replace(/^[\s\p{Cf}]*\+86|[\s\p{Cf}-]/gu, ''))
}
