/** Words and numbers in tables stay whole as long as there is room. A table that would be cut off is squeezed. */
export function fitTables(text: HTMLElement): () => void {
  const tables = text.querySelectorAll('table')
  if (!tables.length) return () => {}
  const observer = new ResizeObserver(() => {
    for (const table of tables) {
      table.classList.remove('squeezed')
      table.classList.toggle('squeezed', table.offsetWidth > text.clientWidth)
    }
  })
  observer.observe(text)
  return () => observer.disconnect()
}
