/*
 * Serves teachers' homepages: the packs they share, the likes and favourites these get, and the
 * teachers one follows. Following has no store of its own; it is a favourite whose target is a
 * teacher's id, kept in the same access records as favourites of packs. Handlers therefore look a
 * target up among the accounts to tell the two apart, which needs ids of teachers and packs that
 * don't overlap. Lists are paged by listOf, and the records themselves are built by packRecord,
 * nameOf and countsOf.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { accessKinds, type Pack, pageOf, resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { timeText } from '../timeText.ts'
import { driveRecord } from './drive/driveRecord.ts'

/** What teachers share on their homepages, and who likes, keeps and follows it. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass/resource',
  routes: {
    'GET /pageUserShareResourceList': withOldToken((exchange, teacher) => {
      const { world, query } = exchange
      const sought = (query.get('search') ?? '').trim().toLowerCase()
      // A pack matches by the label of its chapter or the name of any of its files, regardless of
      // case.
      const found = resources(world).packs.of(Number(query.get('userId'))).filter(({ chapter, files }) =>
        [chapter.label, ...files.map(({ name }) => name)].some((name) => name.toLowerCase().includes(sought)))
      return listOf(exchange, found, (pack) => packRecord(exchange, teacher, pack))
    }),

    'GET /getUserShareResourceInfo': withOldToken((exchange, teacher) => {
      const pack = resources(exchange.world).packs.get(Number(exchange.query.get('noteId')))
      // An unknown pack is a success without data, not a refusal.
      return oldSystem.success(pack && packRecord(exchange, teacher, pack))
    }),

    'GET /getAttentionInfo': withOldToken((exchange, { userId }) => {
      const shown = accounts(exchange.world).get(Number(exchange.query.get('userId')))
      if (!shown) return oldSystem.success()
      // The number of files goes out as total here, so it is taken out of the counts before they
      // are spread.
      const { resourceNum, ...counts } = countsOf(exchange, shown)
      // Tells whether the signed-in teacher follows the one shown, not the other way round.
      const whetherAttention = resources(exchange.world).accessRecords.has(userId, accessKinds.favourite, shown.userId)
      return oldSystem.success({ ...nameOf(shown), ...counts, total: resourceNum, whetherAttention })
    }),

    'POST /addUserAccessRecord': withOldToken(({ world, body }, { userId }) => {
      const { foreignId, accessType } = body ?? {}
      // foreignId may be a teacher or a pack. The account is tried first, and whether one is found
      // decides both the checks and the message.
      const followed = accounts(world).get(Number(foreignId))
      if (followed?.userId === userId) return oldSystem.refusal('不能关注自己')
      if (!followed && !resources(world).packs.get(Number(foreignId))) return oldSystem.refusal('资源不存在')
      resources(world).accessRecords.add(userId, String(accessType), Number(foreignId))
      // The message travels in code, so it must come after the spread to replace the value that
      // success sets. For packs it is empty.
      return { ...oldSystem.success(), code: followed ? '关注成功' : '' }
    }),

    'POST /delUserAccessRecord': withOldToken(({ world, body }, { userId }) => {
      const { foreignId, accessType } = body ?? {}
      resources(world).accessRecords.remove(userId, String(accessType), Number(foreignId))
      return { ...oldSystem.success(), code: accounts(world).get(Number(foreignId)) ? '已取消关注' : '' }
    }),

    'POST /unshared': withOldToken(({ world, body }, { userId }) => {
      const { packs } = resources(world)
      const id = Number(body?.noteId)
      // A pack that doesn't exist has no ownerId to match, so it is refused in the same words as
      // one owned by somebody else.
      if (packs.get(id)?.ownerId !== userId) return oldSystem.refusal('资源包不存在')
      packs.remove(id)
      return oldSystem.success()
    }),

    'GET /pageAttention': withOldToken((exchange, teacher) =>
      listOf(exchange, followedBy(exchange, teacher), (followed) => ({
        id: followed.userId + 100_000,
        ...nameOf(followed),
        ...countsOf(exchange, followed),
        userIconPath: followed.userIconPath,
      }))),

    'GET /pageAttentionShareDynamic': withOldToken((exchange, teacher) => {
      const followed = followedBy(exchange, teacher)
      // The owners come from followedBy, which keeps only ids with an account, so get(ownerId)
      // finds one. path[1] is the course, the second level of a textbook.
      return listOf(exchange, resources(exchange.world).packs.of(...followed.map(({ userId }) => userId)), ({ id, ownerId, textbook, chapter }) => ({
        ...nameOf(accounts(exchange.world).get(ownerId)!),
        noteId: id,
        courseName: textbook.path[1]!.dictName,
        chapterName: chapter.label,
      }))
    }),
  },
})

/**
 * Pages rows and turns only those of the page into records. A page number or size that is missing,
 * 0 or not a number falls back to 1 and 30.
 */
function listOf<Row>({ query }: Exchange, rows: Row[], record: (row: Row) => unknown) {
  const { records, total } = pageOf(rows, Number(query.get('pageNum')) || 1, Number(query.get('pageSize')) || 30)
  return oldSystem.success({ list: records.map(record), total })
}

function nameOf({ userId, userName, schoolId, schoolDtoList }: Teacher) {
  const [first] = schoolDtoList
  // The school chosen by schoolId wins, then the first of the list. A teacher without schools gets
  // id 0 and an empty name.
  const school = schoolDtoList.find((each) => each.schoolId === schoolId) ?? first
  return { userId, userName, schoolId: school?.schoolId ?? 0, schoolName: school?.schoolName ?? '' }
}

/**
 * shareNum counts packs and resourceNum the files in them: packs of 3 and 4 files give 2 and 7.
 * attentionNum asks for records that point at this teacher, so it counts followers, not those whom
 * the teacher follows.
 */
function countsOf({ world }: Exchange, { userId }: Teacher) {
  const { packs, accessRecords } = resources(world)
  const shared = packs.of(userId)
  return {
    shareNum: shared.length,
    resourceNum: shared.reduce((count, { files }) => count + files.length, 0),
    attentionNum: accessRecords.count(accessKinds.favourite, userId),
  }
}

/** Favourites hold packs, too. */
function followedBy({ world }: Exchange, { userId }: Teacher): Teacher[] {
  // Ids of packs find no account, become undefined and are filtered out.
  return resources(world).accessRecords.of(userId, accessKinds.favourite).map((id) => accounts(world).get(id)).filter((teacher) => teacher !== undefined)
}

/**
 * Describes a pack as the signed-in teacher sees it. The two flags, sent as 1 or 0, are about that
 * teacher, and the totals about everybody.
 */
function packRecord(exchange: Exchange, { userId }: Teacher, { id, ownerId, textbook, chapter, sharedAt, files }: Pack) {
  const { accessRecords } = resources(exchange.world)
  // A path runs phase, course, edition, grade, volume; the first two are skipped.
  const [, , edition, grade] = textbook.path
  return {
    noteId: id,
    chapterId: chapter.id,
    chapterName: chapter.label,
    gradeName: grade!.dictName,
    editionName: edition!.dictName,
    operationTime: timeText(sharedAt),
    checkOrNotLike: Number(accessRecords.has(userId, accessKinds.like, id)),
    likeTotal: accessRecords.count(accessKinds.like, id),
    checkOrNotCollect: Number(accessRecords.has(userId, accessKinds.favourite, id)),
    collectTotal: accessRecords.count(accessKinds.favourite, id),
    relateList: files.map((file) => {
      // The files belong to the pack's owner, so their records are made with ownerId and not with
      // the id of the reader.
      const { id: resourceId, resourceName, resourceType, quoteType, fileSize, updateTime, filePath, iconPath } = driveRecord(exchange, ownerId, file)
      return {
        resourceId, resourceName, fileSize, updateTime, filePath,
        resourceType: String(resourceType), quoteType: String(quoteType), coverPath: iconPath, total: file.usedTimes ?? 0,
      }
    }),
  }
}
