import { askHost } from '../shell/host/askHost'

/** The chart that the host opens again, if there is one. */
export let storedChart: Promise<string | undefined>

/** The host answers while the page's code and texts load. */
export function askStoredChart(): void {
  storedChart = askHost((host) => host.getChartData())
}
