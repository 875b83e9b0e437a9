/*
 * Carries out storage calls on the world's object store. Requests with an `uploadId` go to
 * `answerUpload`, the others are told apart by method and query. Whatever changes the store passes
 * `authorize` first, and failures are thrown as `StorageRefusal` for the caller to answer.
 */
import type { ServerResponse } from 'node:http'
import type { World } from '../World.ts'
import { authorize } from './authorize.ts'
import { type Content, objects } from './ObjectStore.ts'
import { readXml, sendXml, StorageRefusal } from './replies.ts'
import { sendObject } from './sendObject.ts'
import type { StorageRequest } from './StorageRequest.ts'

/** The calls that the storage client makes: objects whole or in parts, parts listed or thrown away, deleting. */
export async function answerObjects(world: World, request: StorageRequest, response: ServerResponse): Promise<void> {
  const { method, name, query } = request
  const uploadId = query.get('uploadId')
  // This comes first because the same methods mean something else for an open upload.
  if (uploadId !== null) return answerUpload(world, request, response, uploadId)
  const store = objects(world)

  // Reading needs no signature, so this branch stands before `authorize`.
  if (method === 'GET' || method === 'HEAD') {
    const object = store.get(name)
    if (!object) throw new StorageRefusal(404, 'NoSuchKey')
    return sendObject(response, request, object)
  }
  if (method === 'POST' && query.has('delete')) {
    // The names are in the body, so it must be read before they can be authorized. One name that
    // isn't allowed stops the whole call before anything is deleted.
    const names = readXml(textOf(await request.read()), 'Key')
    authorize(world, request, names)
    names.forEach((each) => store.delete(each))
    return sendXml(response, 200, 'DeleteResult', { Deleted: names.map((Key) => ({ Key })) })
  }
  authorize(world, request, [name])
  if (method === 'DELETE') {
    store.delete(name)
    return void response.writeHead(204).end()
  }
  if (method === 'PUT') {
    // Refusing before the body is read spares taking in a file that won't be kept.
    refuseOverwriting(world, request)
    const { etag } = store.put(name, request.headers['content-type'] ?? '', await request.read())
    return void response.writeHead(200, { etag }).end()
  }
  if (method === 'POST' && query.has('uploads')) {
    refuseOverwriting(world, request)
    const UploadId = store.openUpload(name, request.headers['content-type'] ?? '')
    return sendXml(response, 200, 'InitiateMultipartUploadResult', { Bucket: 'files', Key: name, UploadId })
  }
  throw new StorageRefusal(405, 'MethodNotAllowed')
}

async function answerUpload(world: World, request: StorageRequest, response: ServerResponse, id: string): Promise<void> {
  const { method, name, query } = request
  authorize(world, request, [name])
  const store = objects(world)
  const upload = store.findUpload(id, name)
  if (!upload) throw new StorageRefusal(404, 'NoSuchUpload')
  switch (method) {
    case 'PUT': {
      // Sending a part number again replaces the earlier part and its etag.
      const { etag } = store.putPart(upload, Number(query.get('partNumber')), await request.read())
      return void response.writeHead(200, { etag }).end()
    }
    case 'GET': {
      // The map keeps the order of arrival: parts that came as 3, 1, 2 are listed as 1, 2, 3.
      const parts = [...upload.parts].sort(([one], [other]) => one - other)
      const Part = parts.map(([PartNumber, { etag: ETag, size: Size }]) => ({ PartNumber, ETag, Size }))
      return sendXml(response, 200, 'ListPartsResult', { Bucket: 'files', Key: name, UploadId: id, IsTruncated: 'false', Part })
    }
    case 'POST': {
      const text = textOf(await request.read())
      const etags = readXml(text, 'ETag')
      // Numbers and etags are paired by position. A missing etag becomes an empty text, which
      // matches no stored part.
      const named = readXml(text, 'PartNumber').map((number, index) => ({ number: Number(number), etag: etags[index] ?? '' }))
      // Checked again, since the object may have appeared while the parts were coming in. Nothing
      // is awaited between this and the completing, so no other request gets in between.
      refuseOverwriting(world, request)
      const object = store.completeUpload(id, upload, named)
      // The upload stays open after this refusal, so the page can send the part again and retry.
      if (!object) throw new StorageRefusal(400, 'InvalidPart')
      response.setHeader('etag', object.etag)
      return sendXml(response, 200, 'CompleteMultipartUploadResult', { Bucket: 'files', Key: name, ETag: object.etag })
    }
    case 'DELETE':
      store.abortUpload(id)
      return void response.writeHead(204).end()
    default:
      throw new StorageRefusal(405, 'MethodNotAllowed')
  }
}

function refuseOverwriting(world: World, { headers, name }: StorageRequest): void {
  if (headers['x-oss-forbid-overwrite'] === 'true' && objects(world).get(name)) throw new StorageRefusal(409, 'FileAlreadyExists')
}

function textOf({ chunks }: Content): string {
  // Joined before decoding, because a character may be split between two chunks.
  return Buffer.concat(chunks).toString()
}
