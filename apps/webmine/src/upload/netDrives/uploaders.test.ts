/*
 * Drives `CloudUploader` against a faked network and compares the exact order of requests, and how
 * each upload ends, with what is expected. An axios adapter writes every request into `asked` and
 * takes its reply from `answer`, which each test that reaches the network sets for itself. Retry
 * pauses run on fake timers, so `settle` has to push the clock while it waits for an upload.
 */
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios'
import { beforeEach, expect, it, vi } from 'vitest'
import { CloudUploader } from '../CloudUploader'
import { digestPieces } from '../digests/digestPieces'

// The page's digests are made in a worker, which the tests' window lacks.
vi.mock('../digests/digestsOf', () => ({ digestsOf: digestPieces }))

interface Answer {
  status?: number
  headers?: Record<string, string>
  data?: unknown
}

/** What the drive's service was asked: method, path behind the setting, range or query. */
let asked: string[]
let answer: (request: InternalAxiosRequestConfig) => Answer

// `create` copies the axios defaults when it is called, so this adapter reaches only clients that
// are made after this line.
axios.defaults.adapter = async (config) => {
  const { params = {}, headers, method = '', url = '' } = config
  // Pieces sent by range show it, as in `PUT /session bytes 0-3/6`; Baidu's show method and
  // number, as in `upload 0`. Comparing with undefined keeps piece 0, which a truthiness test
  // would drop.
  const part = headers['Content-Range'] ?? [params.method, params.partseq].filter((value) => value !== undefined).join(' ')
  asked.push([method.toUpperCase(), url.replace(/^\/services\/\w+/, ''), part].join(' ').trim())
  const { status = 200, headers: replied = {}, data = {} } = answer(config)
  const response = { status, statusText: '', headers: replied, data, config }
  // The request itself decides what counts as success: Google's 308 passes only if its
  // `validateStatus` allows it, since axios by default takes 2xx alone.
  if (config.validateStatus!(status)) return response
  // With no message in the reply's data, `DriveFailure` takes over this text, which the tests then
  // compare.
  throw new AxiosError(`refused with ${status}`, undefined, config, undefined, response)
}

beforeEach(() => {
  asked = []
  // Records of interrupted uploads are kept by file name, and the tests reuse `a.txt`.
  localStorage.clear()
  vi.useFakeTimers()
})

const file = (bytes: number, name = 'a.txt', content = 'x') => new File([content.repeat(bytes)], name)

/** Lets all waiting pass and tells how the upload ended. */
async function settle(upload: Promise<unknown>): Promise<unknown> {
  // Both handlers are attached before the clock moves; otherwise a failure during the timers would
  // count as an unhandled rejection.
  const end = upload.then((result) => result, (error: Error) => error.message)
  await vi.runAllTimersAsync()
  return end
}

// Six bytes go in pieces of four. In the first case the service confirms bytes 0 to 2 of the piece
// 0-3, so the next one starts at 3 and not at 4. A 308 without a range means that nothing was
// taken, so 0-3 goes out again.
it.each([
  ['goes on where the service stands', [{ status: 308, headers: { range: 'bytes=0-2' } }, { data: { id: '7' } }], ['0-3/6', '3-5/6'], { url: '7', provider: 'googledrive' }],
  ['sends a piece again that nobody has taken', [{ status: 308 }, { status: 500 }, { status: 308, headers: { range: 'bytes=0-3' } }, { data: { id: '7' } }], ['0-3/6', '0-3/6', '0-3/6', '4-5/6'], { url: '7', provider: 'googledrive' }],
  ['gives up after three attempts', [{ status: 500 }, { status: 500 }, { status: 500 }], ['0-3/6', '0-3/6', '0-3/6'], 'refused with 500'],
  ['ends at once when it may not write', [{ status: 403 }], ['0-3/6'], 'refused with 403'],
])('Google Drive: %s', async (_case, answers: Answer[], ranges, end) => {
  // Each PUT uses up one answer; one PUT too many gets undefined and fails.
  const pieces = answers.values()
  answer = ({ method }) => (method === 'post' ? { headers: { location: '/session' } } : pieces.next().value!)
  const uploader = new CloudUploader({ provider: 'googledrive', config: { accessToken: 'token' } })
  expect(await settle(uploader.advancedResumableUpload(file(6), { chunkSize: 4 }))).toEqual(end)
  expect(asked).toEqual(['POST /upload/drive/v3/files', ...ranges.map((range) => `PUT /session bytes ${range}`)])
})

// Left as they are, `#` and `?` would cut the path short, and `%` would begin an escape.
it('OneDrive: a name is one part of the address, whatever it holds', async () => {
  answer = ({ method }) => (method === 'post' ? { data: { uploadUrl: '/session' } } : { status: 201, data: { webUrl: 'there' } })
  const uploader = new CloudUploader({ provider: 'onedrive', config: { accessToken: 'token' } })
  expect(await settle(uploader.multipartUpload(file(5, 'a#b?c%.txt'), { folder: '42' }))).toMatchObject({ url: 'there' })
  expect(asked).toEqual(['POST /me/drive/items/42:/a%23b%3Fc%25.txt:/createUploadSession', 'PUT /session bytes 0-4/5'])
})

it('Baidu Netdisk: continues with the same bytes, and begins anew with others', async () => {
  // Large enough for three pieces, numbered 0 to 2.
  const size = 9 * 1024 * 1024
  let refused = 1
  answer = ({ params }) => {
    if (params.method !== 'upload') return { data: { errno: 0, uploadid: 'u', fs_id: 1 } }
    return params.partseq === refused ? { status: 500 } : { data: { md5: 'digest' } }
  }
  const uploader = new CloudUploader({ provider: 'baidupan', config: { accessToken: 'token', appName: 'app' } })
  const onProgress = vi.fn()
  const send = async (content: string) => {
    asked = []
    await settle(uploader.advancedResumableUpload(file(size, 'a.txt', content), { onProgress }))
    // Drops the HTTP method and the path, so `upload 0` remains.
    return asked.map((request) => request.split(' ').slice(2).join(' '))
  }
  // The refused piece 1 isn't tried again within this run, and without all pieces there is no
  // `create`.
  expect(await send('x')).toEqual(['precreate', 'upload 0', 'upload 1'])
  onProgress.mockClear()
  refused = 2
  // Piece 0 is on record, so there is no new `precreate`, and the first progress told is one piece
  // of three, 33 percent.
  expect(await send('x')).toEqual(['upload 1', 'upload 2'])
  expect(Math.floor(onProgress.mock.calls[0]![0])).toBe(33)
  // No piece has this number, so nothing is refused. Name and size stay the same; only the content
  // differs.
  refused = -1
  expect(await send('y')).toEqual(['precreate', 'upload 0', 'upload 1', 'upload 2', 'create'])
})

it.each([
  [-10, '创建文件失败: 云盘容量已满，创建文件失败~'],
  [42, '创建文件失败: 创建文件失败: 42'],
])('Baidu Netdisk: an empty file is made, too, and a refusal %i is told', async (errno, told) => {
  answer = ({ params }) => ({ data: params.method === 'create' ? { errno } : { errno: 0, uploadid: 'u' } })
  const uploader = new CloudUploader({ provider: 'baidupan', config: { accessToken: 'token', appName: 'app' } })
  expect(await settle(uploader.multipartUpload(file(0), { folder: '/Docs' }))).toBe(told)
  // These are `precreate` and `create`: without bytes there is no piece to upload.
  expect(asked).toHaveLength(2)
})

it('can be cancelled before its uploader has come, and then sends nothing', async () => {
  const uploader = new CloudUploader({ provider: 'onedrive', config: async () => ({ accessToken: 'token' }) })
  const upload = settle(uploader.multipartUpload(file(5), {}, 'task'))
  // Runs in the same turn as the start, while the async config is still pending. An unknown task
  // id answers false and leaves the upload alone.
  expect([uploader.cancelSpecificTask('other'), uploader.cancelSpecificTask('task')]).toEqual([false, true])
  expect(await upload).toBe('上传已取消')
  expect(asked).toEqual([])
})
