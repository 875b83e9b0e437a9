/*
 * Turns a stored card into ordinary HTML or text. The value is read first, then the form kept
 * under the card's name makes a list of pieces from it; a name without a form gives an empty list.
 * The plain text is made from the same pieces, so a change to a form shows in both.
 */
import type { DOMOutputSpec } from '@tiptap/pm/model'
import { readTopics, type Topic } from '../cards/layOutMindMap'
import { type FormulaMessage, formulaPicture, formulaSource } from '../cards/formulaMessage'
import { type CardValue, readValue } from '../document/cardValue'
import { fileAddress } from '../../ui/safeAddress'

/**
 * Without a text as address there is no piece at all, not a broken picture.
 */
const picture = (src: unknown, alt: unknown = '', width?: number): DOMOutputSpec[] =>
  (typeof src === 'string' && src ? [['img', { src: src.startsWith('data:') ? src : fileAddress(src), alt: String(alt ?? ''), width: width || null }]] : [])

/**
 * Children follow in brackets, level by level: A with B and C, where C holds D, becomes A（B、C（D））.
 */
const nameTopics = ({ text, children }: Topic): string => (children.length ? `${text}（${children.map(nameTopics).join('、')}）` : text)

const forms: Record<string, (value: CardValue) => (DOMOutputSpec | string)[]> = {
  image: ({ src, alt, size }) => picture(src, alt, (size as { width?: number } | undefined)?.width),
  'image-set': ({ lists }) => (Array.isArray(lists) ? lists.flatMap((path) => picture(path)) : []),
  'custom-formula': ({ data }) => picture(formulaPicture(data as FormulaMessage), formulaSource(data as FormulaMessage)),
  math: ({ code, url }) => (url ? picture(url, code) : [`$${code}$`]),
  codeblock: ({ code }) => [['pre', String(code ?? '')]],
  mention: ({ name }) => [`@${name}`],
  status: ({ text }) => [String(text ?? '')],
  'mind-map': ({ data }) => [readTopics(data)].flatMap((topic) => (topic ? [nameTopics(topic)] : [])),
  'custom-appendix': ({ name }) => [String(name ?? '')],
  file: ({ name }) => [String(name ?? '')],
}

/** What a copied card is to texts that know no cards. */
export const cardElsewhere = (name: string, value: string): (DOMOutputSpec | string)[] => forms[name]?.(readValue(value)) ?? []

/** The same without any markup: a formula is its source. */
export const textElsewhere = (name: string, value: string): string =>
  cardElsewhere(name, value).map((form) => {
    // What remains is an img with its attributes second, or a pre with its text second. A form of
    // another shape would be misread here.
    if (typeof form === 'string') return form
    const [tag, content] = form as [string, string | { alt: string }]
    return tag === 'img' ? (content as { alt: string }).alt : content
  }).join('')
