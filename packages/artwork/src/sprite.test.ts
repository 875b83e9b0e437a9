/*
 * Checks that an icon enters the page only once its symbol has come and its address was asked for,
 * whichever happens first.
 */
import { expect, it } from 'vitest'
import { iconAddress, keepIcons } from './sprite.ts'

const icons = () => Array.from(document.querySelectorAll('symbol'), ({ id }) => id)

it('brings an icon into the page once, also when it was shown before its scripts came', () => {
  keepIcons({ bell: '<symbol id="icon-bell"></symbol>', book: '<symbol id="icon-book"></symbol>' })
  expect(icons()).toEqual([])

  expect(iconAddress('bell')).toBe('#icon-bell')
  iconAddress('bell')
  iconAddress('globe')
  expect(icons()).toEqual(['icon-bell'])

  // 'globe' was asked for above, so `keepIcons` inserts it at once.
  keepIcons({ globe: '<symbol id="icon-globe"></symbol>' })
  expect(icons()).toEqual(['icon-bell', 'icon-globe'])
})
