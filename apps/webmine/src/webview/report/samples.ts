/** No service tells these figures yet. */
export const summary = {
  date: '2026-12-20',
  score: 92,
  stars: 10,
  reviewedLessons: 36,
  reviewedThisWeek: 4,
  participants: 1280,
  participation: 96,
}

export const measures = [
  { name: '课堂满意度', value: 92 },
  { name: '内容难易度', value: 74 },
  { name: '课堂活跃度', value: 88 },
  { name: '能力提升度', value: 81 },
  { name: '课程推荐度', value: 90 },
]

/**
 * Gives ids 0 to 3, of which just 0 is unread. The time is picked by index, so a greater length
 * needs more times as well: the assertion would hide an undefined one.
 */
export const reports = Array.from({ length: 4 }, (_, index) => ({
  id: index,
  isRead: index > 0,
  className: '默认班级',
  time: ['12-18 10:00', '12-16 08:50', '12-14 10:50', '12-11 08:00'][index]!,
  figures: [
    { label: '出勤率', value: '98%' },
    { label: '随堂评价', value: '95分' },
    { label: '互动次数', value: '42次' },
    { label: '平均参与度', value: '91%' },
    { label: '讨论数量', value: '6个' },
  ],
}))
