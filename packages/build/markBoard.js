/* oxlint-disable unicorn/consistent-function-scoping -- a plain script keeps its names out of the page */
/* Tells the styles that a whiteboard shows the page. A host may set its object a moment late. */
{
  const mark = () => {
    if (globalThis.webBrowserObj || globalThis.qt || globalThis.webview_android) document.documentElement.classList.add('on-board')
  }
  mark()
  addEventListener('load', mark)
}
