/*
 * Describes the forms of three storage providers as data and turns what was typed into one of them
 * into an upload target. The fields of a form and the check of its input come from the same table,
 * so readTarget needs no code per provider apart from the two settings that alioss gets. The way
 * to send a file is chosen separately, from its size alone.
 */
import { settings } from '../shell/settings'
import type { UploadTarget } from '../upload/CloudUploader'

export type ExampleProvider = 'alioss' | 'googledrive' | 'onedrive'

interface Field {
  name: string
  label: string
  hint?: string
  isSecret?: boolean
}

interface ProviderForm {
  label: string
  title: string
  fields: Field[]
  /** Each group alone is enough. */
  needed: string[][]
  missing: string
}

const folder = { name: 'folderId', label: '文件夹ID（可选）：', hint: '默认为根目录' }
const accessToken = { name: 'accessToken', label: '访问令牌：', isSecret: true }

export const exampleProviders: Record<ExampleProvider, ProviderForm> = {
  alioss: {
    label: '阿里云OSS',
    title: '阿里云OSS配置',
    fields: [
      { name: 'region', label: '区域：', hint: '例如：oss-cn-hangzhou' },
      { name: 'accessKeyId', label: 'Access Key ID：' },
      { name: 'accessKeySecret', label: 'Access Key Secret：', isSecret: true },
      { name: 'bucket', label: 'Bucket：' },
    ],
    needed: [['region', 'accessKeyId', 'accessKeySecret', 'bucket']],
    missing: '请填写完整的阿里云OSS配置信息',
  },
  googledrive: {
    label: 'Google Drive',
    title: 'Google Drive配置',
    fields: [
      accessToken,
      { name: 'clientId', label: '客户端ID（可选）：' },
      { name: 'clientSecret', label: '客户端密钥（可选）：', isSecret: true },
      { name: 'refreshToken', label: '刷新令牌（可选）：', isSecret: true },
      folder,
    ],
    needed: [['accessToken'], ['clientId', 'clientSecret', 'refreshToken']],
    missing: '请至少提供访问令牌，或者提供完整的客户端凭据和刷新令牌',
  },
  onedrive: {
    label: 'Microsoft OneDrive',
    title: 'OneDrive配置',
    fields: [
      { name: 'clientId', label: '客户端ID：' },
      { name: 'redirectUri', label: '重定向URI：' },
      accessToken,
      { name: 'driveId', label: '驱动器ID（可选）：', hint: '默认为个人驱动器' },
      folder,
    ],
    needed: [['clientId', 'redirectUri', 'accessToken']],
    missing: '请填写必要的OneDrive配置信息（客户端ID、重定向URI和访问令牌）',
  },
}

/** What the form opens, or the text that tells what it lacks. */
export function readTarget(provider: ExampleProvider, entered: Record<string, string>): UploadTarget | string {
  const { fields, needed, missing } = exampleProviders[provider]
  // Keeps just the fields this provider's form has, trimmed. A blank or absent one is left out
  // altogether, so neither the check below nor the config sees empty strings.
  const filledIn = Object.fromEntries(fields.flatMap(({ name }) => (entered[name]?.trim() ? [[name, entered[name].trim()]] : [])))
  // For googledrive an accessToken alone passes, while clientId and clientSecret without
  // refreshToken give the missing text.
  if (!needed.some((group) => group.every((name) => filledIn[name]))) return missing
  const place = provider === 'alioss' ? { endpoint: settings.storageEndpoint, secure: true } : {}
  // The config is put together by name at run time, so the cast hides a misspelt field name from
  // the compiler.
  return { provider, config: { ...filledIn, ...place } } as unknown as UploadTarget
}

/** How a file of this size is best sent. */
export function uploadTypeFor(bytes: number): 'simple' | 'multipart' | 'resumable' {
  // Both limits are exclusive: exactly 10 MB (10,485,760 bytes) is still simple, exactly 100 MB
  // still multipart.
  const megabytes = bytes / 1024 ** 2
  if (megabytes > 100) return 'resumable'
  return megabytes > 10 ? 'multipart' : 'simple'
}
