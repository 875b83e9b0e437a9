/*
 * Checks the pure parts of sharing, from decoding a link to wording its validity, and the player's
 * store. Only the last test needs a Pinia, which it makes active before it asks for the store.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useSlidesStore } from './player/slides'
import { isEmailAddress, isPhoneNumber } from './receiving'
import { describeItem } from './sharedItem'
import { decodeSharePayload } from '../sharedItems/sharePayload'
import { validityText } from './validityText'

it('reads links with few fields, all fields and none', () => {
  // Fields are split at slashes, and those that the link leaves out take their defaults.
  expect(decodeSharePayload(btoa('7/1001'))).toMatchObject({ extractionCode: '', expiry: 0, terminalType: 1, infoQuery: { id: '7', userId: '1001' } })
  // The decoder skips the sixth field, here x, so it turns up nowhere in the result.
  expect(decodeSharePayload(btoa('7/1001/2/aB3/99/x/5/c1/4'))).toMatchObject({
    extractionCode: 'aB3', expiry: 99, terminalType: 4, infoQuery: { id: '7', userId: '1001', resType: 2, superiorsId: '5', chapterId: 'c1' },
  })
  // An array, as a repeated query parameter gives, counts as no link.
  expect([undefined, '', '/////w==', ['a']].map((value) => decodeSharePayload(value))).toEqual([undefined, undefined, undefined, undefined])
})

// The picture's address has a dot in a folder name and capitals at its end: the last dot counts,
// in lower case. Type 0 falls back to courseware.
it.each([
  [{ isFolder: 1, resourceType: 8, filePath: null }, 'share-file', 'folder'],
  [{ isFolder: 0, resourceType: 1, filePath: 'https://files.example/a.b/IMG.JPG' }, 'share-img', 'picture'],
  [{ isFolder: 0, resourceType: 1, filePath: 'song.MP3' }, 'share-audio', 'sound'],
  [{ isFolder: 0, resourceType: 1, filePath: 'nothing' }, 'share-unknown', 'file'],
  [{ isFolder: 0, resourceType: 0 }, 'share-courseware', 'courseware'],
] as const)('shows %o as %s', (fields, icon, kind) => {
  const common = { operateTime: '', resourceId: 1, resourceName: '', userId: 1, userName: '' }
  expect(describeItem({ ...common, ...fields })).toMatchObject({ icon, kind })
})

it('takes the phone numbers and addresses that accounts can have', () => {
  // The second fails at its second digit, the third has twelve digits.
  expect(['13800000001', '12800000001', '138000000011'].map(isPhoneNumber)).toEqual([true, false, false])
  expect(['a.b+c@school.example', 'a@b', ' a@school.example'].map(isEmailAddress)).toEqual([true, false, false])
})

it('names the largest whole unit that a link still opens', () => {
  const hour = 3_600_000
  expect([36 * hour, 1.5 * hour, hour / 2, 30_000].map((ms) => validityText(ms, false, (key) => ` ${key.split('.').at(-1)}`))).toEqual(['1 days', '1 hours', '30 minutes', ' expiringSoon'])
})

it('plays animations in steps, and keeps a page in view when pages go', () => {
  setActivePinia(createPinia())
  const store = useSlidesStore()
  // The element ids run 0, 1, 2, 0: the last animation moves the first element again, in a step of
  // its own because of the click.
  const animations = (['auto', 'meantime', 'auto', 'click'] as const).map((trigger, index) => ({ elId: String(index % 3), trigger }))
  const elements = ['0', '1', '2'].map((id) => ({ id }))
  store.setSlides(['a', 'b', 'c'].map((id) => ({ id, filePath: '', elements, animations })))
  expect(store.formatedAnimations.map(({ animations: { length }, autoNext }) => [length, autoNext])).toEqual([[2, true], [1, false], [1, false]])
  store.updateSlideIndex(2)
  // The current page c goes too, so the index has to fall back from 2 to 0.
  store.deleteSlide(['b', 'c'])
  expect(store.currentSlide?.id).toBe('a')
})
