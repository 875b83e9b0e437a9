import { randomBytes } from 'node:crypto'
import { encryptCbc } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem, oldSystem } from '../service.ts'
import { credentials } from '../storage/credentials.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import type { Teacher } from '../store/accounts.ts'
import { resources } from '../store/resources.ts'
import { withAccessToken, withOldToken } from '../store/signedIn.ts'
import { worldPart } from '../World.ts'

const uploadCheck = 'cloudClass/teachingTool/workbench/fileUploadCheck'

/** How long the credentials of each `timeLevel` last; pages renew them two minutes earlier. */
const minutesOfLevel: Record<string, number> = { 1: 30, 2: 15, 3: 60 }

/** Upload vouchers: temporary credentials for the storage, encrypted for the app that asks. */
export default defineService({
  base: '/services',
  routes: {
    [`POST /lessons/${uploadCheck}`]: withOldToken((exchange, teacher) => checkUpload('webtool', exchange, teacher)),
    [`POST /gateway/api/oldSystem/${uploadCheck}`]: withOldToken((exchange, teacher) => checkUpload('webmine', exchange, teacher)),
    'GET /lessons/cloudClass/resource/getOSSOptions': withOldToken((exchange, teacher) => oldSystem.success(folderVoucher('webtool', exchange, teacher))),
    'GET /lessons/cloudClass/common/getOSSOptions': (exchange) =>
      (exchange.query.get('directory') === 'feedback' ? oldSystem.success(feedbackVoucher(exchange)) : commonVoucher(exchange)),
    'GET /gateway/api/resource/common/getOSSOptions': withAccessToken((exchange, teacher) => newSystem.success(folderVoucher('webmine', exchange, teacher))),
  },
  controls: {
    /** Single files of the next vouchers for reports go to the gateway. */
    useUploadGateway: (world, isUsed: boolean) => { gateway(world).isUsed = isUsed },
    expireUploadCredentials: (world) => credentials(world).expireAll(),
  },
})

const gateway = worldPart(() => ({ isUsed: false }))

const commonVoucher = withOldToken((exchange, teacher) => oldSystem.success(folderVoucher('webtool', exchange, teacher)))

/** Reports come from people who aren't signed in, too. */
function feedbackVoucher(exchange: Exchange) {
  const ways = gateway(exchange.world).isUsed ? { uploadType: 2, uploadHost: `${exchange.origin}/services/gateway/files` } : {}
  return voucher('webtool', exchange, 'feedback/', 'feedback/', 30, ways)
}

/** For the teacher's own files. Pages put a "/" behind this folder themselves. */
function checkUpload(app: string, exchange: Exchange, teacher: Teacher) {
  const { usedBytes, quotaBytes } = resources(exchange.world).driveOf(teacher.userId)
  if (usedBytes + Number(exchange.body?.totalFileSize ?? 0) > quotaBytes) return oldSystem.refusal('云空间不足')
  return oldSystem.success(teacherVoucher(app, exchange, teacher, 'drive', 30))
}

/** For a folder that the page names. Pages put an object's name right behind this one. */
function folderVoucher(app: string, exchange: Exchange, teacher: Teacher) {
  const directory = exchange.query.get('directory') || 'default'
  const timeLevel = exchange.query.get('timeLevel') ?? ''
  return teacherVoucher(app, exchange, teacher, `${directory}/`, minutesOfLevel[timeLevel] ?? 30)
}

function teacherVoucher(app: string, exchange: Exchange, { userId }: Teacher, directory: string, minutes: number) {
  // A new voucher also deletes what an earlier one has stored.
  return voucher(app, exchange, `teachers/${userId}/`, `teachers/${userId}/${directory}`, minutes)
}

function voucher(app: string, exchange: Exchange, folder: string, dir: string, minutes: number, ways: object = { uploadType: 1 }) {
  const issued = credentials(exchange.world).issue(folder, minutes)
  const prefix = fileAddress(exchange, '/files/')
  const record = {
    accessKeyId: issued.accessKeyId,
    accessKeySecret: issued.accessKeySecret,
    securityToken: issued.securityToken,
    expiration: new Date(issued.expiresAt).toISOString(),
    region: 'local',
    bucket: 'files',
    bucketName: 'files',
    dir,
    prefix,
    host: prefix.slice(0, -1),
    ...ways,
  }
  const secretIv = randomBytes(8).toString('hex')
  return { ossOptions: encryptCbc(JSON.stringify(record), appSettings(app).VITE_CREDENTIAL_KEY!, secretIv), secretIv }
}
