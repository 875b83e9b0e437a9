/** The kinds of resources, by the codes that all services share. A service may know further ones. */
export const resourceTypes = {
  file: 1,
  exercise: 2,
  courseware: 3,
  homework: 4,
  testPaper: 7,
  lessonPlan: 8,
  lessonPlanTemplate: 15,
  video: 30,
  folder: 36,
  picture: 38,
  audio: 39,
} as const

/** A file or folder of a teacher. Times are in ms, sizes in bytes. */
export interface Resource {
  id: number
  /** The folder that holds it, 0 at the top. */
  parentId: number
  isFolder: boolean
  type: number
  /** Without the suffix. */
  name: string
  /** With its dot. */
  suffix: string
  /** As it was saved, or "/files/…" for a sample; `fileAddress` gives the full address of both. */
  filePath: string
  size: number
  createdAt: number
  updatedAt: number
  course?: string
  grade?: string
  /** Where a course keeps it. */
  chapter?: { id: number; name: string }
  /** In how many lessons it has been used. */
  usedTimes?: number
  /** The document of a lesson plan. */
  content?: string
}

/** What has to be said of a new resource; the rest has defaults. */
export type ResourceFields = Pick<Resource, 'name' | 'type'> & Partial<Omit<Resource, 'id'>>

/** A resource with all that lies inside, taken out of its drive. */
export interface ResourceTree {
  top: Resource
  inside: Resource[]
}
