/*
 * Checks that typing in a code card reaches its host without waiting for the field to lose the
 * focus.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import CodeCard from './CodeCard.vue'

it('hands over each letter at once, as the host may save and close while the field still has the focus', async () => {
  const card = mount(CodeCard, { props: { value: { code: 'a' }, editable: true } })
  const field = card.get('textarea')
  field.element.value = 'ab'
  await field.trigger('input')
  // Exactly one event, carrying the whole new value.
  expect(card.emitted('update')).toEqual([[{ code: 'ab' }]])
})
