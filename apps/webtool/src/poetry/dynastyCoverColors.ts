/** The colour of a poem's cover by the id of its dynasty. */
export const dynastyCoverColors: Record<number, string> = {
  11101: '#D7CBB2',
  11102: '#BFCAD6',
  11103: '#B6C4B2',
  11104: '#B5B0A4',
  11105: '#D8CACF',
  11106: '#C4B9AD',
  11107: '#A7A6AB',
  11108: '#C7C0D0',
  11109: '#D8C0CA',
  111010: '#EBD1C2',
  111011: '#D4C9E2',
  111012: '#B2AEC5',
  111013: '#d0bdbd',
  111014: '#c3d6d7',
}

export function coverColor(dictId: number | undefined): string {
  return dynastyCoverColors[dictId ?? 0] ?? '#b9d4c0'
}
