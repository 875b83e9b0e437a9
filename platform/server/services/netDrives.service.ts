import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import type { Teacher } from '../store/accounts.ts'
import { type BoundDrive, type NetDriveItem, type NetDriveKind, netDriveKinds, netDrives } from '../store/netDrives.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { askForDrive } from './netDrives/askForDrive.ts'
import { driveRow } from './netDrives/driveRow.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'

type DriveHandler = (exchange: Exchange, bound: BoundDrive) => unknown

/** The external drives that teachers have bound. Files travel between pages and providers themselves. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /resource/network/disk/getAuthorizationCode': withAccessToken((exchange, teacher) => {
      const { content: ossOptions, offset: secretIv } = encryptPayload(askForDrive(exchange, teacher, 'baidu'))
      return newSystem.success({ ossOptions, secretIv })
    }),

    'GET /resource/network/disk/getNetworkDiskList': withAccessToken(({ world, query }, teacher) =>
      newSystem.success(netDrives(world).boundBy(teacher.userId, Number(query.get('bizType')) as NetDriveKind).map(toAccount))),

    'POST /resource/network/disk/delNetworkDisk': withAccessToken(({ world, body }, teacher) => {
      const bound = netDrives(world).find(teacher.userId, String(body?.id))
      if (!bound) return newSystem.refusal('网盘不存在')
      netDrives(world).unbind(bound)
      return newSystem.success()
    }),

    /** By path, from the row at which the page before ended. */
    'GET /resource/network/disk/getFileList': withDrive((exchange, { drive }) => {
      const folder = drive.findByPath(exchange.query.get('path') ?? '')
      const rows = drive.list(folder?.id).sort((one, other) => Number(other.isFolder) - Number(one.isFolder) || one.name.localeCompare(other.name, 'zh'))
      const start = Number(exchange.query.get('pageNum')) || 0
      const cursor = start + (Number(exchange.query.get('pageSize')) || 100)
      const paging = { cursor, hasMore: Number(cursor < rows.length) }
      return newSystem.success(rows.slice(start, cursor).map((item) => ({ ...driveRow(exchange, drive, item), ...paging })))
    }),

    /** By folder id, the latest first. */
    'GET /uni-login/login/getFileList': withDrive((exchange, { drive }) => {
      const rows = latestFirst(drive.list(exchange.query.get('path') ?? '').filter(({ isUnpicked }) => !isUnpicked))
      const start = Number(exchange.query.get('pageToken')?.replace('page-', '')) || 0
      const next = start + (Number(exchange.query.get('pageSize')) || 100)
      const pageToken = next < rows.length ? `page-${next}` : ''
      return newSystem.success(rows.slice(start, next).map((item) => ({ ...driveRow(exchange, drive, item), pageToken })))
    }),

    /** Whole folders, by an item's own path or by the names that lead to it. */
    'GET /uni-login/login/getOneFileList': withDrive((exchange, { drive }) => {
      const folder = drive.findByPath((exchange.query.get('path') ?? '').replace('/drive/root:', ''))
      return newSystem.success(latestFirst(drive.list(folder?.id)).map((item) => driveRow(exchange, drive, item)))
    }),

    /** Pages put the drive's token behind this address. */
    'GET /resource/network/disk/getGainDownloadList': withDrive(({ origin, query }, { drive }) =>
      newSystem.success((query.get('fsIds') ?? '').split(',').filter((id) => drive.get(id)).map((id) => ({ dlink: `${origin}/services/netdisk/file?fid=${id}` })))),

    /** And behind this one. */
    'GET /uni-login/login/getGainDownloadPath': withDrive(({ origin, query }) =>
      newSystem.success(`${origin}/services/google/drive/v3/files/${query.get('fsId')}?alt=media`)),

    /** Complete with its token. */
    'GET /uni-login/login/getOneDownloadPath': withDrive(({ world, origin, query }, bound) =>
      newSystem.success(`${origin}/services/graph/items/${query.get('fsId')}/content?access_token=${netDrives(world).issueToken(bound)}`)),

    'GET /resource/network/disk/getNetworkDiskVoucher': withDrive(({ world }, bound) => {
      const { content: ossOptions, offset: secretIv } = encryptPayload(netDrives(world).issueToken(bound))
      return newSystem.success({ ossOptions, secretIv })
    }),

    /** Without an id it opens the teacher's first Google drive. */
    'GET /uni-login/login/getNetworkDiskVoucher': withDrive(({ world }, bound) =>
      newSystem.success(encryptPayload(JSON.stringify({ accessToken: netDrives(world).issueToken(bound) })))),

    /** Google lets the platform see a file once the teacher has picked it. */
    'POST /uni-login/user/saveFileList': withAccessToken(({ world, body }, teacher) => {
      const drives = netDrives(world).boundBy(teacher.userId, netDriveKinds.google).map(({ drive }) => drive)
      for (const { fileId } of body as { fileId: string }[]) {
        const item = drives.map((drive) => drive.get(fileId)).find(Boolean)
        if (item) item.isUnpicked = false
      }
      return newSystem.success()
    }),
  },
  controls: {
    /** {kind}: the provider ends the sign-in of its accounts, which the next listing tells. */
    signOutNetDrives: (world, { kind }: { kind: keyof typeof netDriveKinds }) => netDrives(world).signOutAll(netDriveKinds[kind]),

    /** {kind, quotaBytes}: how much fits into each drive of a kind; 0 makes them full. */
    limitNetDrives(world, { kind, quotaBytes }: { kind: keyof typeof netDriveKinds; quotaBytes: number }) {
      for (const drive of netDrives(world).accounts) if (drive.kind === netDriveKinds[kind]) drive.quotaBytes = quotaBytes
    },

    /** {kind, folders, files}: fills the first drive of the demo teacher. */
    fillNetDrive(world, { kind, folders = 0, files = 0 }: { kind: keyof typeof netDriveKinds; folders?: number; files?: number }) {
      const { drive } = netDrives(world).boundBy(1001, netDriveKinds[kind])[0]!
      const modifiedAt = Date.now() - 400 * 86_400_000
      for (let number = 1; number <= folders; number++) drive.add({ parentId: '', name: `文件夹 ${number}`, isFolder: true, modifiedAt })
      for (let number = 1; number <= files; number++) drive.add({ parentId: '', name: `练习 ${number}.docx`, modifiedAt })
    },
  },
})

/** Hands over the drive that the query names. Once its provider has ended the sign-in, the answer is 401 in a reply that looks fine. */
function withDrive(handler: DriveHandler) {
  return withAccessToken((exchange, teacher: Teacher) => {
    const id = exchange.query.get('id')
    const drives = netDrives(exchange.world)
    const bound = id === null ? drives.boundBy(teacher.userId, netDriveKinds.google)[0] : drives.find(teacher.userId, id)
    if (!bound) return newSystem.refusal('网盘不存在')
    return bound.isPastDue || bound.isSignedOut ? { code: 401, msg: '登录已过期', data: null } : handler(exchange, bound)
  })
}

function toAccount({ id, drive: { kind, userName, email, userIconPath }, isPastDue }: BoundDrive) {
  return { id, bizType: kind, userName, email, userIconPath, isPastDue }
}

function latestFirst(items: NetDriveItem[]): NetDriveItem[] {
  return items.sort((one, other) => other.modifiedAt - one.modifiedAt)
}
