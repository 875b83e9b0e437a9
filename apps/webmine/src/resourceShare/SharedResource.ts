/** What is shared, as far as its list knows it. */
export interface SharedResource {
  id: number | string
  resourceName: string
  resourceType: number | string
  /** The old system's own code. */
  oldResourceType?: string
  filePath?: string | null
  updateTime?: string
  /** The course or pack that it belongs to. */
  superiorsId?: number | string
  /** Its chapter, "-1" for none, and the textbook of that: phase, subject, edition, grade and volume. */
  chapterId?: number | string
  chapterName?: string
  phaseId?: number | string
  courseId?: number | string
  editionId?: number | string
  gradeId?: number | string
  volumeId?: number | string
  educationId?: number | string
}
