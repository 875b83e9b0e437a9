/*
 * Shapes stored resources for the lesson plan answers: a plan as one row, and courseware as a row
 * for each page picture.
 */
import type { Exchange } from '../../exchange.ts'
import { fileAddress } from '../../storage/fileAddress.ts'
import { type Resource, resourceTypes } from '../../store/resources.ts'
import { timeText } from '../../timeText.ts'

export function planRecord({ id, name, content = '', filePath, updatedAt }: Resource) {
  return { id, resourceName: name, sourceName: name, parsingContent: content, filePath, operateTime: timeText(updatedAt) }
}

/** Courseware of the samples has the same few pages. */
export function pagesOf(exchange: Exchange, resource: Resource) {
  if (resource.type !== resourceTypes.courseware) return []
  // The page takes the last digit of the id, so resource 12 has pages 121 to 124; this keeps ids
  // apart for up to nine pages.
  return [1, 2, 3, 4].map((page) => ({ id: resource.id * 10 + page, filePath: fileAddress(exchange, `/services/pictures/pages/page-${page}.svg`) }))
}
