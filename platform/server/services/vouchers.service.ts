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
    'GET /lessons/cloudClass/common/getOSSOptions': withOldToken((exchange, teacher) => oldSystem.success(folderVoucher('webtool', exchange, teacher))),
    'GET /gateway/api/resource/common/getOSSOptions': withAccessToken((exchange, teacher) => newSystem.success(folderVoucher('webmine', exchange, teacher))),
  },
  controls: {
    expireUploadCredentials: (world) => credentials(world).expireAll(),
  },
})

/** For the teacher's own files. Pages put a "/" behind this folder themselves. */
function checkUpload(app: string, exchange: Exchange, teacher: Teacher) {
  const { usedBytes, quotaBytes } = resources(exchange.world).driveOf(teacher.userId)
  if (usedBytes + Number(exchange.body?.totalFileSize ?? 0) > quotaBytes) return oldSystem.refusal('云空间不足')
  return oldSystem.success(voucher(app, exchange, teacher, `teachers/${teacher.userId}/drive`, 30))
}

/** For a folder that the page names. Pages put an object's name right behind this one. */
function folderVoucher(app: string, exchange: Exchange, teacher: Teacher) {
  const directory = exchange.query.get('directory') || 'default'
  const timeLevel = exchange.query.get('timeLevel') ?? ''
  return voucher(app, exchange, teacher, `teachers/${teacher.userId}/${directory}/`, minutesOfLevel[timeLevel] ?? 30)
}

function voucher(app: string, exchange: Exchange, teacher: Teacher, dir: string, minutes: number) {
  // A new voucher also deletes what an earlier one has stored.
  const issued = credentials(exchange.world).issue(`teachers/${teacher.userId}/`, minutes)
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
    uploadType: 1,
  }
  const secretIv = randomBytes(8).toString('hex')
  return { ossOptions: encryptCbc(JSON.stringify(record), appSettings(app).VITE_CREDENTIAL_KEY!, secretIv), secretIv }
}
