/** Where the resources of a list belong. */
export enum ResourceScope {
  CLOUD_DRIVE = 'cloud_drive',
  COURSE_CHAPTER = 'course_chapter',
}

export enum ResourceDisplayType {
  GRID = 'grid',
  TOUCH_LIST = 'touch_list',
  TOUCH_GRID = 'touch_grid',
  LIST_V2 = 'list_v2',
}

/** The two looks of lists for fingers. */
export const touchDisplayTypes = [
  { type: ResourceDisplayType.TOUCH_LIST, icon: 'cloud-space-layoutList' },
  { type: ResourceDisplayType.TOUCH_GRID, icon: 'cloud-space-layoutFile' },
]
