/*
 * Lets a teacher page through the shares sent to them, look into one, and take its files or ignore
 * it. Shares are looked up among those sent to the signed-in teacher, so the id of somebody else's
 * share counts as unknown. Only a pending share can be received or ignored. The files land in the
 * teacher's own drive, while their description comes from the sender's.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'
import { timeText } from '../timeText.ts'
import { driveRecord } from './drive/driveRecord.ts'
import { packType } from './drive/packType.ts'

/**
 * The codes are texts because they are compared with the query's ext2 as it comes.
 */
const stateCodes = { pending: '1', received: '2', ignored: '3' }

/** What colleagues have sent to the teacher, to be taken into the own drive or left. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'GET /textbook/pageShareRecordsList': withOldToken((exchange, teacher) => {
      const { world, query } = exchange
      const pageSize = Number(query.get('pageSize')) || 15
      // Page 2 with the usual size of 15 starts at position 15.
      const start = (Number(query.get('pageNum') || 1) - 1) * pageSize
      const state = query.get('ext2')
      const found = resources(world).shares.sentTo(teacher.userId).filter((share) => !state || stateCodes[share.state] === state)
      // The kind shown for a share is that of its first file, 7 if it has none, or the pack's own
      // code.
      const list = found.slice(start, start + pageSize).map(({ id, fromId, comment, state: own, files, pack }) => {
        const sender = accounts(world).get(fromId)
        return {
          noteId: id,
          userName: sender?.userName ?? '',
          userIconPath: sender?.userIconPath ?? '',
          comment,
          ext2: stateCodes[own],
          ext3: pack ? packType : String(files[0] ? driveRecord(exchange, fromId, files[0].tree.top).quoteType : 7),
        }
      })
      return oldSystem.success({ list, total: found.length })
    }),

    'GET /textbook/getShareRecordsInfo': withOldToken((exchange, teacher) => {
      const share = shareOf(exchange, teacher, exchange.query.get('id'))
      if (!share) return oldSystem.refusal('分享不存在')
      // The ids are just positions from 1; resourceId is the one that updateResourceType takes.
      // Only a share of a pack has a textbook path, of which the first level is dropped before the
      // chapter's label is added.
      return oldSystem.success(share.files.map(({ tree: { top }, isReceived }, index) => ({
        id: index + 1,
        resourceId: top.id,
        resourceName: top.name,
        quoteType: driveRecord(exchange, share.fromId, top).quoteType,
        fileSuffix: top.suffix,
        fileSize: top.size,
        shareTime: timeText(share.sharedAt),
        resourceStatus: isReceived ? 0 : 3,
        chapterNames: share.pack ? [...share.pack.textbook.path.slice(1).map(({ dictName }) => dictName), share.pack.chapter.label].join('/') : '',
      })))
    }),

    'POST /resource/updateResourceType': withOldToken((exchange, teacher) => {
      const { id, resourceId, parentId } = exchange.body ?? {}
      const share = shareOf(exchange, teacher, id)
      const store = resources(exchange.world)
      const drive = store.driveOf(teacher.userId)
      // An unknown share has no state and gets the same refusal as one that was dealt with before.
      if (share?.state !== 'pending') return oldSystem.refusal('该分享已处理')
      if (Number(parentId) && !drive.get(Number(parentId))?.isFolder) return oldSystem.refusal('文件夹不存在')
      // Without a resourceId, undefined is passed instead of a number, so that no single file is
      // singled out. A parentId of 0 stands for the top level, which the folder check above lets
      // through.
      store.shares.receive(share, drive, Number(parentId) || 0, resourceId ? Number(resourceId) : undefined)
      return oldSystem.success()
    }),

    'DELETE /resource/loseSightOf': withOldToken((exchange, teacher) => {
      const share = shareOf(exchange, teacher, exchange.body?.id)
      if (share?.state !== 'pending') return oldSystem.refusal('该分享已处理')
      // The share is kept and only changes state, so the list still finds it under code 3.
      share.state = 'ignored'
      return oldSystem.success()
    }),
  },
  controls: {
    /** Has a colleague send the demo teacher one file again and again, {count}; the first number is the latest. */
    sendShares(world, { count }: { count: number }) {
      const store = resources(world)
      const drive = store.driveOf(1002)
      // Needs at least one file at the top level of the sender's drive.
      const [file] = drive.list({ parentId: 0, where: ({ isFolder }) => !isFolder }).records
      // The time is taken once, and each share is dated one millisecond before the previous one.
      // That makes number 1 the latest, whatever the loop's speed.
      const now = Date.now()
      for (let number = 1; number <= count; number++) store.shares.send(drive, 1001, [file!.id], `第 ${number} 份`, now - number)
    },
  },
})

/**
 * Converts the id, which arrives as text in a query and may be a number in a body.
 */
function shareOf({ world }: Exchange, teacher: Teacher, id: unknown) {
  return resources(world).shares.sentTo(teacher.userId).find((share) => share.id === Number(id))
}
