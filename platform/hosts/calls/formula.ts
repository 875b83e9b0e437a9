import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

declare module '../types.ts' {
  interface HostState {
    /** The LaTeX of the formula that was handed over last. */
    formula?: string
  }
}

const apps = ['webformulatool']

/** Where messages go that the page sends over its own extension of the host. */
interface MessageChannel {
  sendAction?: (text: string) => void
}

/** The host sets its end of the message channel up when the page has long been running. */
function openMessageChannel(host: HostPage): void {
  if (host.kind === 'Browser' || !apps.includes(host.app)) return
  window.addEventListener('load', () => {
    const channel = (window as { tovinExtends?: MessageChannel }).tovinExtends
    if (!channel) return
    channel.sendAction = (text) => {
      host.send({ type: 'call', call: { at: Date.now(), app: host.app, page: host.page, name: 'sendAction', args: [JSON.parse(text)] } })
    }
  })
}

export default defineHostFeature({
  calls: {
    /** Only a window that was opened to change the last formula begins with one. */
    renderFormula: {
      run: (host) => (location.search.includes('formula=last') ? (host.state.formula ?? '') : ''),
      kinds: ['Windows'],
      apps,
    },
    SubmitSvgData: {
      run(host, svg: string, formula: string) {
        host.show('SubmitSvgData', { picture: `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`, text: formula })
        host.remember({ formula })
      },
      apps,
    },
    NewSubmitData: { run: () => {}, apps },
    SubmitData: { run: () => {}, apps },
  },
  prepare: openMessageChannel,
})
