/** Kinds of resources in the new system: the field `resourceType`. */
export enum ResourceType {
  OTHER = 0,
  FOLDER = 1,
  COURSE_EXERCISE = 2,
  COURSEWARE = 3,
  HOMEWORK = 4,
  MATERIAL = 6,
  TEST_PAPER_V2 = 7,
  TEACHING_PLAN = 8,
  DRAWING_BOARD_TEXTBOOK = 9,
  LESSON_PLAN_TEMPLATE = 15,
  VIDEO = 30,
  SHARE_FOLDER = 36,
  COURSE = 37,
  PICTURE = 38,
  AUDIO = 39,
}

/** What a resource is to those who refer to it: the field `quoteType`. */
export enum QuoteType {
  COURSEWARE = 1,
  FOLDER = 2,
  TEACH_PLAN = 3,
  HOMEWORK = 5,
  VIDEO = 6,
  OTHER = 7,
  CLASSROOM_EXERCISE = 8,
  CLOUD_CLASSROOM_FOLDER = 9,
  LESSON = 37,
}
