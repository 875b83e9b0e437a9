/*
 * Builds cards whose look follows from their value record alone. view wraps a render function in a
 * component that declares value, editable and opened but hands on only value, so the other two
 * change nothing here. The fields have no fixed types, so the render functions check or convert
 * what they take.
 */
import { defineComponent, h } from 'vue'
import type { CardValue } from '../document/cardValue'
import { fileAddress, safeLink, safeSource } from '../../ui/safeAddress'
import { settings } from '../../shell/settings'
import { outsideLink } from '../../ui/outsideLink'

/** Cards that only show their value. */
const view = (render: (value: CardValue) => unknown) =>
  defineComponent((props: { value: CardValue; editable: boolean; opened?: number }) => () => render(props.value) as ReturnType<typeof h>, {
    props: ['value', 'editable', 'opened'],
  })

export const RuleCard = view(() => h('hr'))

export const CheckboxCard = view(({ checked }) => h('input', { type: 'checkbox', checked: checked === true, disabled: true }))

export const FileCard = view(({ url, name, download }) =>
  h('a', { href: safeLink(download ?? url), ...outsideLink }, String(name ?? '')))

/**
 * A width that is missing, zero or no number falls back to 640px; maxWidth keeps a larger one
 * within its surroundings.
 */
export const VideoCard = view(({ url, cover, width }) =>
  h('video', {
    src: safeSource(typeof url === 'string' ? `${fileAddress(url)}?token=${settings.videoAccessToken}` : undefined),
    poster: safeSource(cover),
    controls: true,
    style: { maxWidth: '100%', width: Number(width) ? `${Number(width)}px` : '640px' },
  }))

export const StatusCard = view(({ text }) => h('span', { style: { padding: '0 6px', borderRadius: '4px', background: '#e5f2ff' } }, String(text ?? '')))

export const MentionCard = view(({ name }) => h('span', { style: { color: 'var(--brand-strong)' } }, `@${String(name ?? '')}`))

export const TestCard = view(() => h('span', 'Loading'))
