import type { ResourceRecord } from '../../resources/ResourceRecord'
import { suffixOf } from '../../resources/files/extensions'
import { FileTypeRegistry } from '../../resources/files/FileTypeRegistry'
import { useFileIcon } from '../../ui/useFileIcon'

/** A file or folder as the personal cloud space lists it. */
export interface PersonalResource extends ResourceRecord {
  /** How often it has been used. */
  quoteNum?: number
}

/** The codes of this list; other lists of the app count some of them differently. */
export enum PersonalResourceType {
  OTHER = 1,
  TEST_PAPER = 2,
  COURSEWARE = 3,
  HOMEWORK = 4,
  LESSON_PLAN = 8,
  VIDEO = 30,
  /** A folder. */
  SHARE = 36,
  COURSE = 37,
  PICTURE = 38,
  AUDIO = 39,
}

/** Files of no type of their own are told apart by their extension. */
export function iconOf({ resourceType, fileSuffix, filePath }: Pick<PersonalResource, 'resourceType' | 'fileSuffix' | 'filePath'>): string {
  const isOfOwnType = Number(resourceType) in PersonalResourceType && Number(resourceType) !== PersonalResourceType.OTHER
  if (isOfOwnType) return FileTypeRegistry.getSvgIconName(String(resourceType))
  return useFileIcon().getFileSvgIconBySuffix(fileSuffix || suffixOf(filePath))
}
