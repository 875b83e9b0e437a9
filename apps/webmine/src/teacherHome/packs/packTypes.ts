/** The two dictionaries by which files of a pack tell their kind. */

export enum PackQuoteType {
  /**
   * A code means something only together with its dictionary: '1' is courseware here but OTHER in
   * PackResourceType, while '37' is the same kind in both.
   */
  COURSEWARE = '1',
  FOLDER = '2',
  TEACHING_PLAN = '3',
  JOB = '5',
  VIDEO = '6',
  OTHER = '7',
  COURSE_TEACHING = '37',
  /**
   * This code and the next have no entry in `quoteTypes`, so looking them up gives undefined.
   */
  OTHER1 = '38',
  OTHER2 = '39',
}

export enum PackResourceType {
  OTHER = '1',
  testPaper = '2',
  COURSEWARE = '3',
  JOB = '4',
  TEACHING_PLAN = '8',
  testQuestion = '9',
  VIDEO = '30',
  FOLDER = '36',
  COURSE_TEACHING = '37',
  PICTURE = '38',
  AUDIO = '39',
}

interface PackType {
  label: string
  /** Its code in the other dictionary, if that has one. */
  code?: PackResourceType | PackQuoteType
}

/**
 * Keyed by quote type, with `code` pointing into PackResourceType: '3' leads to '8', both teaching
 * plans.
 */
const quoteTypes: Record<string, PackType> = {
  [PackQuoteType.COURSEWARE]: { label: '课件', code: PackResourceType.COURSEWARE },
  [PackQuoteType.FOLDER]: { label: '文件夹', code: PackResourceType.FOLDER },
  [PackQuoteType.TEACHING_PLAN]: { label: '教案', code: PackResourceType.TEACHING_PLAN },
  [PackQuoteType.JOB]: { label: '作业', code: PackResourceType.JOB },
  [PackQuoteType.VIDEO]: { label: '视频', code: PackResourceType.VIDEO },
  [PackQuoteType.OTHER]: { label: '其它', code: PackResourceType.OTHER },
  [PackQuoteType.COURSE_TEACHING]: { label: '课程', code: PackResourceType.COURSE_TEACHING },
}

/**
 * The way back isn't always the same: pictures and audio both become quote type '7', which leads
 * back to resource type '1'. Test papers and questions have no counterpart.
 */
const resourceTypes: Record<string, PackType> = {
  [PackResourceType.OTHER]: { label: '其他', code: PackQuoteType.OTHER },
  [PackResourceType.testPaper]: { label: '试卷' },
  [PackResourceType.COURSEWARE]: { label: '课件', code: PackQuoteType.COURSEWARE },
  [PackResourceType.JOB]: { label: '作业', code: PackQuoteType.JOB },
  [PackResourceType.TEACHING_PLAN]: { label: '教案', code: PackQuoteType.TEACHING_PLAN },
  [PackResourceType.testQuestion]: { label: '题目' },
  [PackResourceType.VIDEO]: { label: '视频', code: PackQuoteType.VIDEO },
  [PackResourceType.FOLDER]: { label: '文件夹', code: PackQuoteType.FOLDER },
  [PackResourceType.COURSE_TEACHING]: { label: '课程', code: PackQuoteType.COURSE_TEACHING },
  [PackResourceType.PICTURE]: { label: '图片', code: PackQuoteType.OTHER },
  [PackResourceType.AUDIO]: { label: '音频', code: PackQuoteType.OTHER },
}

const dictionaryOf = (isResourceType: boolean) => (isResourceType ? resourceTypes : quoteTypes)

/** Reads a resource type, or with false a quote type. */
export const PackTypeConverter = {
  /** The type in the other dictionary. */
  switchToNewVersion(value: string, isResourceType = true): Required<PackType> | undefined {
    // The empty object lets an unknown value pass through the destructuring as two undefined
    // fields.
    const { label, code } = dictionaryOf(isResourceType)[value] ?? {}
    // The label comes from the dictionary that was read, the code from the other one: resource
    // type '38' gives 图片 with '7'. Without a counterpart the whole result is undefined, even
    // though a label exists.
    return label && code ? { label, code } : undefined
  },
  // Unlike the switch above, this also answers for kinds without a counterpart, such as resource
  // type '2'.
  getLabelByValue(value: string, isResourceType = true): string | undefined {
    return dictionaryOf(isResourceType)[value]?.label
  },
}
