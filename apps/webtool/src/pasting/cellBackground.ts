/** Cells keep the ground that they had elsewhere: letters may be light because of it. */
export const cellBackground = {
  background: {
    default: null,
    parseHTML: ({ style }: HTMLElement) => style.backgroundColor || null,
    renderHTML: (attrs: Record<string, unknown>) => (attrs.background ? { style: `background-color: ${attrs.background}` } : {}),
  },
}
