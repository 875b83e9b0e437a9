export interface ChartTheme {
  id: number
  /** Ends the names of its icons. */
  name: string
  colors: string[]
}

export const chartThemes: ChartTheme[] = [
  { id: 1, name: 'one', colors: ['#53D096', '#50B7EB', '#6299EC', '#8885F1', '#C48AEC', '#D98BA4'] },
  { id: 2, name: 'two', colors: ['#FCEDBE', '#F6CF7F', '#EE826B', '#F8C9D5', '#EE84A8', '#D3597D'] },
  { id: 3, name: 'three', colors: ['#839EB4', '#8FAAD4', '#8890C0', '#6F99B3', '#BEB1AD', '#8B85AA'] },
]

/** The theme's own colours, then darker and darker ones for tables with more series. */
export function themeColors({ colors }: ChartTheme): string[] {
  const weights = []
  for (let weight = 0.2; weight > 0; weight -= 0.1) weights.push(weight)
  for (let weight = 0.8; weight > 0.3; weight -= 0.1) weights.push(weight)
  return [...colors, ...weights.flatMap((weight) => colors.map((color) => darken(color, weight)))]
}

function darken(color: string, weight: number): string {
  return color.replace(/[\dA-F]{2}/g, (channel) =>
    Math.round((1 - weight) * Number.parseInt(channel, 16)).toString(16).toUpperCase().padStart(2, '0'))
}
