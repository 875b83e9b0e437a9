import { httpClient } from '../shell/http'
import type { Reply } from '../shell/http/envelopes'

/** What new courseware begins with. */
export interface CoursewareTemplate {
  id: number | string
  resourceName: string
  /** The card's picture. */
  path: string
  /** The first preview of the new courseware; `path` when empty. */
  filePath: string
  /** Where its presentation lies. */
  templateFilePath: string
}

/** The service's codes; without one it gives the templates of all kinds. */
export enum CoursewareTemplateCategory {
  ALL = '',
  COURSE_TEACH = '1',
  SIMPLE = '2',
  ILLUSTRATION = '3',
  ANCIENT_STYLE = '4',
  TECHNOLOGICAL = '5',
}

export function getCoursewareTemplateList(category: CoursewareTemplateCategory): Promise<Reply<CoursewareTemplate[]>> {
  return httpClient.get('/resource/resource/getCoursewareTemplateList', category ? { fileType: category } : {})
}
