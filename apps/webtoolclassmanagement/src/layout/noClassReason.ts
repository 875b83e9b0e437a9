/** Why there is no class to show. */
export type NoClassReason = 'signedOut' | 'noSchool' | 'noGrades' | 'failed'
