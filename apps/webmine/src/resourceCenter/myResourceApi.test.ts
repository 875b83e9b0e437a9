/*
 * Checks the method, path and form fields with which a share is received or ignored. The client's
 * adapter is replaced, so nothing reaches a network and the latest request is kept in `sent`.
 */
import type { InternalAxiosRequestConfig } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { httpClient } from '../shell/http'
import { ignoreShare, receiveShare } from './myResourceApi'

let sent: InternalAxiosRequestConfig

httpClient.service.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  sent = config
  return { data: { state: '1' }, status: 200, statusText: '', headers: {}, config }
}

it.each([
  ['post', 'updateResourceType', () => receiveShare({ id: '7', resType: '3', resourceId: '', parentId: '12' }), { id: '7', resType: '3', resourceId: '', parentId: '12' }],
  ['delete', 'loseSightOf', () => ignoreShare({ id: '7', resType: '3', resourceId: '' }), { id: '7', resType: '3', resourceId: '' }],
])('sends a form by %s to %s', async (method, path, call, fields) => {
  setActivePinia(createPinia())
  await call()
  expect([sent.method, sent.url?.split('/').at(-1)]).toEqual([method, path])
  // The empty `resourceId` must arrive as an empty field: it stands for the whole share and may
  // not be dropped.
  expect(Object.fromEntries(sent.data as FormData)).toEqual(fields)
})
