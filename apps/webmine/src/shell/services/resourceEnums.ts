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

/** Kinds of resources that others refer to: the field `quoteType`. */
export enum ResourceQuoteType {
  COURSEWARE = 1,
  FOLDER = 2,
  TEACHING_PLAN = 3,
  HOMEWORK = 5,
  VIDEO = 6,
  OTHER = 7,
  CLASS_TEST = 8,
}

export enum TextbookType {
  BASIC_EDUCATION = 0,
  SPECIAL_TOPIC = 3,
  SPECIAL_EDUCATION = 4,
  VOCATIONAL_EDUCATION = 5,
  HIGHER_EDUCATION = 7,
}

/** How a drive's authorisation page shows. */
export enum AuthDisplayType {
  PAGE = 'page',
  POPUP = 'popup',
  DIALOG = 'dialog',
  MOBILE = 'mobile',
  TV = 'tv',
  PAD = 'pad',
}

/** Where an upload goes: into the teacher's drive, or among the platform's resources. */
export enum OssUploadType {
  CLOUD_SPACE = 'cloud_space',
  PLATFORM = 'platform',
}

interface SuffixGroup {
  fileSuffixs: string[]
  suffixType?: string
}

const suffixes = {
  ppt: ['ppt', 'pptx'],
  word: ['doc', 'docx'],
  pdf: ['pdf'],
  excel: ['xls', 'xlsx'],
  image: ['png', 'jpg', 'jpeg', 'gif', 'bmp', 'webp'],
  video: ['mp4', 'avi', 'mov', 'wmv', 'flv', 'mkv'],
  audio: ['mp3', 'wav', 'aac', 'm4a'],
}

/** The services compare suffixes as they were stored: with the dot or without it. */
const withAndWithoutDot = (names: string[]) => names.flatMap((name) => [name, `.${name}`])

/** File types that the drive's lists are narrowed to; "other" is whatever none of the rest has. */
export const fileSuffixGroups: Record<keyof typeof suffixes | 'other', SuffixGroup> = {
  ppt: { fileSuffixs: withAndWithoutDot(suffixes.ppt) },
  word: { fileSuffixs: withAndWithoutDot(suffixes.word) },
  pdf: { fileSuffixs: withAndWithoutDot(suffixes.pdf) },
  excel: { fileSuffixs: withAndWithoutDot(suffixes.excel) },
  image: { fileSuffixs: withAndWithoutDot(suffixes.image) },
  video: { fileSuffixs: withAndWithoutDot(suffixes.video) },
  audio: { fileSuffixs: withAndWithoutDot(suffixes.audio) },
  other: { fileSuffixs: withAndWithoutDot(Object.values(suffixes).flat()), suffixType: '1' },
}

/** What an upload may hold, by kind. */
export const uploadSuffixes = {
  picture: ['.jpg', '.png', '.jpeg', '.gif', '.bmp'],
  audio: ['.mp3'],
  video: ['.mp4'],
  spreadsheet: ['.xls', '.xlsx'],
  document: ['.doc', '.docx'],
  presentation: ['.ppt', '.pptx'],
}
