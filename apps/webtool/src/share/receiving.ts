/*
 * Tells whether a typed account name is well formed, and sends a shared item to that account by
 * phone number or e-mail address. The two senders don't check the format themselves, so callers
 * test it first.
 */
import { isZhCN } from '../shell/utils/isZhCN'
import { addEmailShareResources, addShareResources, SharedType } from '../sharedItems/services'
import type { SharedItem } from './sharedItem'
import type { SharePayload } from '../sharedItems/sharePayload'

/**
 * A 1, a digit from 3 to 9 and nine more: eleven digits without blanks or country code.
 */
const phoneNumber = /^1[3-9]\d{9}$/
const emailAddress = /^[\w.%+-]+@[A-Z\d.-]+\.[A-Z]{2,}$/i

/** Visitors whose browser speaks Chinese name their account by phone number, all others by e-mail address. */
export const receivesByPhone = isZhCN

export const isPhoneNumber = (text: string) => phoneNumber.test(text)
export const isEmailAddress = (text: string) => emailAddress.test(text)

export function receiveByPhone(payload: SharePayload, item: SharedItem, telephone: string): Promise<unknown> {
  return addShareResources({
    id: idOf(payload, item),
    telephone,
    userId: item.userId,
    resType: payload.resType ?? (item.resourceType === SharedType.Courseware ? 1 : 3),
    chapterId: payload.chapterId ?? '',
  })
}

export function receiveByEmail(payload: SharePayload, item: SharedItem, email: string): Promise<unknown> {
  return addEmailShareResources({ id: idOf(payload, item), email })
}

/**
 * Not ??, as a link without an id decodes to an empty string.
 */
const idOf = (payload: SharePayload, item: SharedItem) => payload.id || String(item.resourceId)
