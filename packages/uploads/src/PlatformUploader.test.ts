/*
 * Tests the uploader with a faked voucher source and a faked HTTP post, so nothing leaves the
 * machine. The second half checks how names are split and put behind a time.
 */
import axios from 'axios'
import { expect, it, vi } from 'vitest'
import { PlatformUploader, type PlatformVoucher } from './PlatformUploader.ts'
import { timedNameOf } from './timedName.ts'

/**
 * Upload type 2 is what sends single files to `uploadHost` instead of the storage client.
 */
const voucher: PlatformVoucher = {
  accessKeyId: 'id', accessKeySecret: 'secret', securityToken: 'token', bucket: 'files', region: 'north', host: 'https://direct.example', expiration: '',
  dir: 'todo/', prefix: 'https://files.example/', uploadType: 2, uploadHost: 'https://gateway.example/',
}

it('asks for its voucher again after a failure, and sends single files to the gateway that it names', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const fetchVoucher = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(voucher)
  // The first upload fails before it posts, so these replies go to the second and third; any state
  // but '1' is an error that carries the code.
  const post = vi.spyOn(axios, 'post').mockResolvedValueOnce({ data: { state: '1' } }).mockResolvedValueOnce({ data: { state: '0', code: 'FULL' } })
  const uploader = new PlatformUploader({ fetchVoucher })
  const file = new File(['x'], 'unit 3.pptx')
  await expect(uploader.upload(file)).rejects.toThrow('解析文件(File)信息错误')
  const { saveUrl, filePath } = await uploader.upload(file)
  // The 13 digits are the upload time in milliseconds.
  expect(filePath).toMatch(/^todo\/\d{13}_unit 3\.pptx$/)
  expect(saveUrl).toBe(voucher.prefix + filePath)
  const [address, form] = post.mock.calls[0]!
  expect([address, (form as FormData).get('key')]).toEqual([voucher.uploadHost, filePath])
  await expect(uploader.upload(file)).rejects.toThrow('上传失败，FULL')
  // The constructor makes the first call, whose failure the first upload shares; the second upload
  // asks again, and the third reuses that voucher.
  expect(fetchVoucher).toHaveBeenCalledTimes(2)
})

// Without a dot the whole name counts as the type, so README leaves `fileName` empty.
it.each([
  ['unit 3.pptx', { dateNowAndSourceName: 'docs/7_unit 3.pptx', saveFileName: '7_unit 3', fileType: 'pptx', fileName: 'unit 3', fileSuffix: '.pptx' }],
  ['README', { dateNowAndSourceName: 'docs/7_README', fileType: 'README', fileName: '' }],
  [{ fileName: 'cover', fileType: 'png' }, { dateNow: 'docs/7.png', dateNowAndSourceName: 'docs/7_cover.png', fileNameSuffix: 'cover.png' }],
])('stores %j of the platform behind its time', (source, names) => {
  expect(timedNameOf(source, 'docs/', 7)).toMatchObject(names)
})
