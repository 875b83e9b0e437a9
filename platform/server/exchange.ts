import type { IncomingMessage } from 'node:http'
import type { World } from './World.ts'

/** One request as a service sees it. */
export interface Exchange {
  world: World
  /** The origin that the page called, such as "http://webmine.windows.localhost:4300". */
  origin: string
  method: string
  path: string
  /** Values of the route's `:names`. */
  params: Record<string, string>
  query: URLSearchParams
  headers: IncomingMessage['headers']
  /** JSON or form fields as a record, multipart files as `UploadedFile`; undefined without a body. */
  body: any // oxlint-disable-line typescript/no-explicit-any -- each service reads its own wire form
}

export interface UploadedFile {
  name: string
  type: string
  bytes: Uint8Array
}

/** An answer that isn't plain JSON with status 200. */
export class Answer {
  constructor(
    readonly status: number,
    readonly body: unknown,
    readonly headers: Record<string, string> = {},
  ) {}
}

export function file(bytes: Uint8Array | string, type: string): Answer {
  return new Answer(200, typeof bytes === 'string' ? Buffer.from(bytes) : bytes, { 'content-type': type })
}

export async function readBytes(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

export async function readBody(request: IncomingMessage): Promise<unknown> {
  const bytes = await readBytes(request)
  if (!bytes.length) return undefined
  const type = request.headers['content-type'] ?? ''
  if (type.includes('multipart/form-data') || type.includes('x-www-form-urlencoded')) {
    const form = await new Response(new Uint8Array(bytes), { headers: { 'content-type': type } }).formData()
    return readForm(form)
  }
  const text = bytes.toString()
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

async function readForm(form: FormData): Promise<Record<string, unknown>> {
  const fields: Record<string, unknown> = {}
  for (const [name, value] of form) {
    fields[name] = typeof value === 'string'
      ? value
      : { name: value.name, type: value.type, bytes: new Uint8Array(await value.arrayBuffer()) } satisfies UploadedFile
  }
  return fields
}
