import type { ServerResponse } from 'node:http'

export type ErrorCode =
  | 'AccessDenied'
  | 'FileAlreadyExists'
  | 'InvalidAccessKeyId'
  | 'InvalidPart'
  | 'InvalidSecurityToken'
  | 'MethodNotAllowed'
  | 'NoSuchKey'
  | 'NoSuchUpload'
  | 'SecurityTokenExpired'
  | 'ServiceUnavailable'
  | 'SignatureDoesNotMatch'

/** Ends a request with an error reply in the storage's own form. */
export class StorageRefusal extends Error {
  constructor(readonly status: number, readonly code: ErrorCode) {
    super(code)
  }
}

type Element = string | number | Element[] | { [name: string]: Element }

export function sendXml(response: ServerResponse, status: number, root: string, content: Element): void {
  response.writeHead(status, { 'content-type': 'application/xml' })
  response.end(`<?xml version="1.0" encoding="UTF-8"?>${write(root, content)}`)
}

export function sendRefusal(response: ServerResponse, { status, code }: StorageRefusal): void {
  sendXml(response, status, 'Error', { Code: code, Message: code })
}

/** The texts of all elements of one name, in order; enough for the two flat lists that pages send. */
export function readXml(text: string, name: string): string[] {
  return [...text.matchAll(new RegExp(`<${name}>([^<]*)</${name}>`, 'g'))].map(([, content]) => unescape(content!))
}

function write(name: string, content: Element): string {
  // A list stands for several elements of one name.
  if (Array.isArray(content)) return content.map((each) => write(name, each)).join('')
  const inside = typeof content === 'object'
    ? Object.entries(content).map(([child, value]) => write(child, value)).join('')
    : String(content).replace(/[&<>]/g, (character) => ({ '&': '&amp;', '<': '&lt;', '>': '&gt;' })[character]!)
  return `<${name}>${inside}</${name}>`
}

function unescape(text: string): string {
  const signs: Record<string, string> = { lt: '<', gt: '>', quot: '"', '#39': "'", amp: '&' }
  return text.replace(/&(lt|gt|quot|#39|amp);/g, (_entity, name: string) => signs[name]!)
}
