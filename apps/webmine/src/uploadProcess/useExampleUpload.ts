/*
 * Keeps the state of an upload form and runs its two actions: sending a file, and fetching Google
 * credentials into the entered fields. Both clear the last outcome first and then set either
 * result or error, so a page has to watch just the returned state. Call it inside a Vue scope,
 * because the end of that scope cancels the upload.
 */
import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, reactive } from 'vue'
import { formatSize } from '../resources/files/formatSize'
import { type DriveAccess, readDriveAccess } from '../shell/services/netDrives'
import { CloudUploader } from '../upload/CloudUploader'
import type { UploadType } from '../upload/UploadTask'
import { type ExampleProvider, readTarget } from './exampleProviders'

/**
 * The pattern needs a space right before the B, so a text that ends in " KB" stays as it is.
 */
export const sizeText = (bytes: number) => formatSize(bytes).replace(/ B$/, ' Bytes')

interface Example {
  provider: ExampleProvider
  entered: Record<string, string>
  file: File | undefined
  uploadType: UploadType
}

/** Sends one file with the credentials of the form, and tells how that went. */
export function useExampleUpload() {
  const state = reactive({
    uploading: false,
    gettingToken: false,
    /** Per cent; missing before the first upload. */
    progress: undefined as number | undefined,
    result: undefined as { lines: string[]; url?: string } | undefined,
    error: undefined as { message: string; details?: string } | undefined,
  })
  let uploader: CloudUploader | undefined
  onScopeDispose(() => uploader?.cancel())

  // Leaves progress alone, so fetching a token doesn't move the bar; reset clears that as well.
  const clear = () => Object.assign(state, { result: undefined, error: undefined })

  function fail(action: string, error: unknown): void {
    logFailure(action, error)
    // Object() turns null and undefined into an empty object, so this line can't fail on them. An
    // empty message falls through to msg, then to the fixed text.
    const { message, msg } = Object(error) as { message?: string; msg?: string }
    state.error = { message: `${action}: ${message || msg || '未知错误'}`, details: detailsOf(error) }
  }

  async function startUpload({ provider, entered, file, uploadType }: Example): Promise<void> {
    clear()
    // A missing file is reported before an incomplete form. Either way a string here is the text
    // to show, not a target.
    const target = file ? readTarget(provider, entered) : '请选择要上传的文件'
    if (!file || typeof target === 'string') {
      state.error = { message: String(target) }
      return
    }
    Object.assign(state, { uploading: true, progress: 0 })
    try {
      uploader = new CloudUploader(target)
      // The object storage tells the fraction done.
      const scale = provider === 'alioss' ? 100 : 1
      // A fraction of 0.42 from alioss shows as 42; the other providers' numbers are taken as they
      // come.
      const options = { onProgress: (done: number) => { state.progress = done * scale } }
      // The table holds functions, so just the chosen one starts. The simple way gets no options
      // and therefore goes from 0 straight to 100.
      const answer = await {
        simple: () => uploader!.upload(file),
        multipart: () => uploader!.multipartUpload(file, options),
        resumable: () => uploader!.advancedResumableUpload(file, options),
      }[uploadType]()
      state.progress = 100
      state.result = { lines: ['文件上传成功！', `文件名: ${file.name}`, `文件大小: ${sizeText(file.size)}`, `提供商: ${answer.provider}`], url: answer.url }
    } catch (error) {
      state.progress = 0
      fail('上传失败', error)
    } finally {
      state.uploading = false
    }
  }

  /** Fills in what the service hands out for the teacher's own Google drive. */
  async function getGoogleToken(entered: Record<string, string>): Promise<void> {
    clear()
    state.gettingToken = true
    try {
      const access = await readDriveAccess({})
      const accessToken = access.token || access.accessToken
      if (!accessToken) throw new Error('获取Token失败：响应数据为空')
      const { clientId, clientSecret, refreshToken, expiresIn } = access
      // Writes into the caller's own object, which is how the form gets the values. Empty ones are
      // left out, so they don't wipe what was typed before.
      Object.assign(entered, { accessToken }, ...withValues({ clientId, clientSecret, refreshToken }))
      state.result = { lines: ['Google Token获取成功！', 'Token已自动填入表单', `有效期: ${expiresIn ? `${expiresIn}秒` : '未知'}`] }
    } catch (error) {
      fail('获取Google Token失败', error)
    } finally {
      state.gettingToken = false
    }
  }

  function reset(): void {
    clear()
    state.progress = undefined
  }

  return { state, startUpload, getGoogleToken, reset }
}

/**
 * Gives one small object per value that isn't empty, ready to be spread into Object.assign: {
 * clientId: 'a', clientSecret: '' } becomes [{ clientId: 'a' }].
 */
const withValues = (values: DriveAccess) => Object.entries(values).filter(([, value]) => value).map(([name, value]) => ({ [name]: value }))

/** Errors tell where they come from, refused replies what they hold. */
function detailsOf(error: unknown): string | undefined {
  if (error instanceof Error) return error.stack
  try {
    // Throws on circular structures, and without the catch that would hide the error being
    // reported.
    return JSON.stringify(error, null, 2)
  } catch {
    return '无法显示详细错误信息'
  }
}
