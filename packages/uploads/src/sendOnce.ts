/** A request as the published client hands it over, signed. */
export interface SignedRequest {
  method: string
  headers: Record<string, string>
  content?: Blob | string
  timeout: number
}

/** What the published client passes on of a reply, as `res`. */
export interface StorageReply {
  status: number
  statusCode: number
  headers: Record<string, string>
  size: number
  requestUrls: string[]
}

export interface Answer {
  status: number
  headers: Record<string, string>
  data: string
  res: StorageReply
}

/** No answer at all. The client knows it by its status: -1 for a broken line, -2 for a silent one. */
export interface Failure {
  status: -1 | -2
  name: string
  message: string
}

export const unreachable: Failure = { status: -1, name: 'StorageConnectionError', message: 'The storage cannot be reached' }
export const silent: Failure = { status: -2, name: 'StorageTimeoutError', message: 'The storage does not answer' }
const unreadable: Failure = { status: -1, name: 'FileChangedError', message: 'The file was changed or removed while it was sent' }

export function sendOnce(request: XMLHttpRequest, url: string, { method, headers, content }: SignedRequest): Promise<Answer | Failure> {
  request.open(method, url)
  for (const [name, value] of Object.entries(headers)) {
    // The browser sets this one itself.
    if (name.toLowerCase() !== 'content-length') request.setRequestHeader(name, value)
  }
  return new Promise((resolve) => {
    request.addEventListener('load', () => resolve(readAnswer(url, request)))
    request.addEventListener('abort', () => resolve(unreachable))
    request.addEventListener('error', () => {
      // The browser reports a file that it can no longer read just like a broken line.
      const firstByte = content instanceof Blob ? content.slice(0, 1).arrayBuffer() : Promise.resolve()
      firstByte.then(() => resolve(unreachable), () => resolve(unreadable))
    })
    request.send(content)
  })
}

function readAnswer(url: string, request: XMLHttpRequest): Answer {
  const { status, responseText: data } = request
  const headers = Object.fromEntries(
    request.getAllResponseHeaders().trim().split('\r\n').map((line) => {
      const colon = line.indexOf(':')
      return [line.slice(0, colon).toLowerCase(), line.slice(colon + 1).trim()]
    }),
  )
  return { status, headers, data, res: { status, statusCode: status, headers, size: data.length, requestUrls: [url] } }
}
