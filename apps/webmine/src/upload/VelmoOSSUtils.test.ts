/*
 * Runs two failures and a success through one uploader: the voucher can't be fetched, the gateway
 * accepts a file, then the gateway refuses one. The voucher and the gateway's replies are mocked,
 * so no request leaves the test.
 */
import { encryptCbc } from '@teaching/ciphers'
import axios from 'axios'
import { expect, it, vi } from 'vitest'
import { requireSetting } from '../shell/settings'
import { VelmoOSSUtils } from './VelmoOSSUtils'

const secretIv = '0123456789abcdef'
const record = { accessKeyId: 'id', accessKeySecret: 'secret', bucketName: 'files', region: 'north', dir: 'todo/', prefix: 'https://files.example/', uploadType: 2, uploadHost: 'https://gateway.example/' }
/**
 * The storage settings travel as encrypted JSON with their iv beside them; the key comes from the
 * app's own settings.
 */
const voucher = { code: 0, data: { ossOptions: encryptCbc(JSON.stringify(record), requireSetting('credentialKey'), secretIv), secretIv } }

it('asks for its voucher again after a failure, and sends single files to the gateway that it names', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const fetchVoucher = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(voucher)
  // State "1" is an accepted file. The second reply is a refusal, whose code has to show up in the
  // error.
  const post = vi.spyOn(axios, 'post').mockResolvedValueOnce({ data: { state: '1' } }).mockResolvedValueOnce({ data: { state: '0', code: 'FULL' } })
  const uploader = new VelmoOSSUtils(fetchVoucher, { schoolId: '0' })
  const file = new File(['x'], 'unit 3.pptx')
  await expect(uploader.upload(file)).rejects.toThrow('解析文件(File)信息错误')
  const { saveUrl, filePath } = await uploader.upload(file)
  expect(filePath).toMatch(/^todo\/\d{13}_unit 3\.pptx$/)
  expect(saveUrl).toBe(record.prefix + filePath)
  const [address, form] = post.mock.calls[0]!
  expect([address, (form as FormData).get('key')]).toEqual([record.uploadHost, filePath])
  await expect(uploader.upload(file)).rejects.toThrow('上传失败，FULL')
  // One failed request and one that served both later uploads.
  expect(fetchVoucher).toHaveBeenCalledTimes(2)
})
