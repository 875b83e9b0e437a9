/*
 * Registers with echarts the chart types and parts that the options from chartOptions rely on,
 * then passes on its init, so importing from here comes with everything registered.
 */
import { BarChart, FunnelChart, LineChart, PieChart, RadarChart } from 'echarts/charts'
import { GridComponent, LegendPlainComponent, RadarComponent } from 'echarts/components'
import { use } from 'echarts/core'
import { LabelLayout } from 'echarts/features'
import { CanvasRenderer } from 'echarts/renderers'

use([BarChart, FunnelChart, LineChart, PieChart, RadarChart, GridComponent, LegendPlainComponent, RadarComponent, LabelLayout, CanvasRenderer])

export { init } from 'echarts/core'
export { chartArea, chartOptions } from './chartOptions'
