/** Settles when the teacher sees what the page has by now. A hidden window paints nothing, and isn't waited for. */
export const painted = () => new Promise<void>((resolve) => {
  requestAnimationFrame(() => setTimeout(resolve))
  setTimeout(resolve, document.hidden ? 0 : 1000)
})
