import { getBasicEducationList, getEducationList, getEspecialList, getOccupationList, type Textbook, type TextbookEntry } from './shareTextbookApi'

export enum TextbookType {
  BASIC_EDUCATION = 0,
  SPECIAL_TOPIC = 3,
  SPECIAL_EDUCATION = 4,
  VOCATIONAL_EDUCATION = 5,
  HIGHER_EDUCATION = 7,
}

const loaders: Partial<Record<TextbookType, typeof getBasicEducationList>> = {
  [TextbookType.BASIC_EDUCATION]: getBasicEducationList,
  [TextbookType.SPECIAL_EDUCATION]: getEspecialList,
  [TextbookType.VOCATIONAL_EDUCATION]: getOccupationList,
}

/** The kinds of textbooks with all that lies below them, down to the volumes. */
export async function loadTextbooks(campusId: number | string): Promise<TextbookEntry[]> {
  const { data: kinds = [] } = await getEducationList(campusId)
  return Promise.all(kinds.map(async ({ resourceType, resourceTypeName }) => {
    const reply = await loaders[resourceType as TextbookType]?.()
    return { id: String(resourceType), dictName: resourceTypeName, ...(reply?.data?.length && { children: reply.data }) }
  }))
}

export function firstPathOf(entries: TextbookEntry[]): string[] {
  const [first] = entries
  return first ? [first.id, ...firstPathOf(first.children ?? [])] : []
}

export function isPathIn(entries: TextbookEntry[], [id, ...rest]: string[]): boolean {
  const entry = entries.find((candidate) => candidate.id === id)
  return entry !== undefined && (!rest.length || isPathIn(entry.children ?? [], rest))
}

/** The names along a path: "基础教育/小学/语文". */
export function pathTextOf(entries: TextbookEntry[], [id, ...rest]: string[]): string {
  const entry = entries.find((candidate) => candidate.id === id)
  if (!entry) return ''
  return [entry.dictName, pathTextOf(entry.children ?? [], rest)].filter(Boolean).join('/')
}

export function textbookOf([textbookType = '', phaseId = '', courseId = '', editionId = '', gradeId = '', volumeId = '']: string[], educationId = ''): Textbook {
  // The service takes basic education for granted.
  return { textbookType: textbookType === '0' ? '' : textbookType, phaseId, courseId, editionId, gradeId, volumeId, educationId }
}
