import { chartWindow } from '../../whiteboard/windows/charts.ts'
import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

declare module '../types.ts' {
  interface HostState {
    /** The records of the charts on the whiteboard, by their numbers. */
    charts?: Record<string, string>
  }
}

/** Which chart of the whiteboard a window was opened to change. */
function chartNumber(): string | null {
  return new URLSearchParams(location.search).get('chart')
}

function storedChart(host: HostPage): string {
  return host.state.charts?.[chartNumber() ?? ''] ?? ''
}

export default defineHostFeature({
  calls: {
    getChartData: storedChart,
    setChartData(host, picture: string, opacity: string, record: string) {
      const charts = host.state.charts ?? {}
      const number = chartNumber() ?? String(Object.keys(charts).length + 1)
      host.remember({ charts: { ...charts, [number]: record } })
      host.show('setChartData', { picture, text: `opacity ${opacity}`, editor: chartWindow(`Chart ${number}`, `?chart=${number}#/chart`) })
    },
  },
  qtProperties: { chartData: storedChart },
})
