/*
 * Serves a teacher's system notices: whether all are read, a page of them, and the text of one.
 * Each teacher has a board in the world, filled from the seed at the first request that needs it.
 * The routes reach notices through boardOf, so marking them as read shows in later answers for
 * that teacher alone.
 */
import seed from '../seed/notices.json' with { type: 'json' }
import { defineService, newSystem } from '../service.ts'
import { pageOf } from '../store/resources.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { timeText } from '../timeText.ts'
import { worldPart } from '../World.ts'

interface Notice {
  id: number
  /** 1 a to-do, 2 an event, 5 a software update. */
  bizType: number
  noticeName: string
  description: string
  createTime: string
  isRead: boolean
}

/** The notices of one teacher, the latest first. */
class NoticeBoard {
  /**
   * Runs for each new board, so no two teachers share notice objects or their isRead. Times are
   * fixed at that moment: 60 minutes ago means an hour before the board was made. Ids start at
   * 7001 on every board, so an id identifies a notice only together with its teacher. The seed's
   * order is kept without sorting.
   */
  notices: Notice[] = seed.map(({ kind, minutesAgo, name, description, isRead = false }, index) => ({
    id: 7001 + index,
    bizType: kind,
    noticeName: name,
    description,
    createTime: timeText(Date.now() - minutesAgo * 60_000),
    isRead,
  }))
}

const boards = worldPart(() => new Map<number, NoticeBoard>())

function boardOf(world: Parameters<typeof boards>[0], teacherId: number): NoticeBoard {
  const known = boards(world)
  let board = known.get(teacherId)
  // The board is stored before it is returned, or read marks would be lost with the next request.
  if (!board) known.set(teacherId, (board = new NoticeBoard()))
  return board
}

export default defineService({
  base: '/services/gateway/api/resource/notice/public',
  routes: {
    // True where nothing is unread. Only the system sends notices.
    'GET /getTypeRead': withAccessToken(({ world }, teacher) => newSystem.success({
      system: boardOf(world, teacher.userId).notices.every(({ isRead }) => isRead),
      interaction: true,
      creation: true,
      activity: true,
    })),

    'GET /allRead': withAccessToken(({ world }, teacher) => {
      for (const notice of boardOf(world, teacher.userId).notices) notice.isRead = true
      return newSystem.success()
    }),

    'GET /getSystemNoticePage': withAccessToken(({ world, query }, teacher) => {
      // A missing, zero or unreadable number falls back to page 1 and to 10 rows.
      const { records, ...counts } = pageOf(boardOf(world, teacher.userId).notices, Number(query.get('pageNum')) || 1, Number(query.get('pageSize')) || 10)
      // Rows leave out the description, which a page gets from the query route by id.
      return newSystem.success({ records: records.map(({ description: _description, ...row }) => row), ...counts })
    }),

    'GET /query': withAccessToken(({ world, query }, teacher) => {
      const notice = boardOf(world, teacher.userId).notices.find(({ id }) => id === Number(query.get('id')))
      // An unknown id still answers success, with no data. Reading a notice here doesn't mark it
      // as read; allRead does that.
      return newSystem.success(notice && { noticeName: notice.noticeName, description: notice.description })
    }),
  },
})
