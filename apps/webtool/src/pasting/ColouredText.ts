import { TextStyle } from '@tiptap/extension-text-style'

/**
 * The browser rewrites colours when it sets a style. While Chinese is composed, the engine reads them from the page: it would take
 * them for others, and move the cursor one letter too far.
 */
export const ColouredText = TextStyle.extend({
  addMarkView: () => ({ HTMLAttributes }) => {
    const dom = document.createElement('span')
    dom.setAttribute('style', `${HTMLAttributes.style ?? ''};`)
    return { dom }
  },
})
