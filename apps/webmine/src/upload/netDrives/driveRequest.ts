import { type AxiosProgressEvent, type AxiosRequestConfig, type AxiosResponse, create, isAxiosError } from 'axios'

/** Why a drive's service didn't do what it was asked. It holds nothing of the request, which carries a token. */
export class DriveFailure extends Error {
  override name = 'DriveFailure'

  /** `status` is missing when nobody answered; Baidu Netdisk tells its refusals by numbers of its own. */
  constructor(message: string, readonly status?: number, readonly statusText = '') {
    super(message)
  }
}

const client = create({ paramsSerializer: { encode: encodeURIComponent } })

/** Speaks to a drive's service itself, without anything that the platform's own services get. */
export async function driveRequest<Body>(request: AxiosRequestConfig): Promise<AxiosResponse<Body>> {
  try {
    return await client.request<Body>(request)
  } catch (error) {
    const response = isAxiosError<{ message?: string } | undefined>(error) ? error.response : undefined
    throw new DriveFailure(response?.data?.message || (error as Error).message || '请求失败', response?.status, response?.statusText)
  }
}

export const bearer = (token: string) => ({ Authorization: `Bearer ${token}` })

/** Turns what has left of a piece into the whole percentage of its file. */
export function percentOf(file: File, start: number, report: (percent: number) => void) {
  return ({ loaded }: AxiosProgressEvent) => report(Math.min(100, Math.floor(((start + loaded) / file.size) * 100)))
}

/** Sends a piece again after 2, 4, … seconds, unless the failure is final. */
export async function persist<Answer>(attempts: number, signal: AbortSignal, send: () => Promise<Answer>, isFinal = (_status?: number) => false): Promise<Answer> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await send()
    } catch (error) {
      if (attempt >= attempts || signal.aborted || isFinal((error as DriveFailure).status)) throw error
      await new Promise((resolve) => setTimeout(resolve, 1000 * 2 ** attempt))
    }
  }
}
