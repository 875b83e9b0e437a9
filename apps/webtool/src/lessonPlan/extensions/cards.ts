import { Node } from '@tiptap/core'
import type { Node as ProseMirrorNode } from '@tiptap/pm/model'
import { NodeSelection, Selection, TextSelection, type Transaction } from '@tiptap/pm/state'
import { VueNodeViewRenderer } from '@tiptap/vue-3'
import { listOf } from '../../pasting/listLines'
import { writeBehindObjects } from '../../pasting/writeBehindObjects'
import CardFrame from '../cards/CardFrame.vue'
import { type CardValue, furtherData, writeValue } from '../document/cardValue'
import { kept } from './attribute'
import { cardElsewhere } from './cardElsewhere'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    cards: {
      /** Puts a card at the cursor. Behind a block card the writing goes on in a paragraph. */
      insertCard: (name: string, value?: CardValue, type?: 'inline' | 'block') => ReturnType
      /** Pictures to leaf through get a centred paragraph of their own, and the writing goes on under it. */
      insertImageSet: (lists: string[]) => ReturnType
    }
  }
}

/**
 * Cards are leaves that keep their raw value, so that unknown and broken ones survive a save unchanged.
 * What a card shows is looked up by its name.
 */
function createCardNode(name: 'cardInline' | 'cardBlock') {
  const inline = name === 'cardInline'
  return Node.create({
    name,
    inline,
    group: inline ? 'inline' : 'block',
    atom: true,
    selectable: true,
    draggable: true,
    addAttributes: () => ({
      name: kept((element) => element.getAttribute('name')),
      value: kept((element) => element.getAttribute('value')),
      editable: kept((element) => element.getAttribute('editable')),
      id: kept((element) => element.getAttribute('data-id')),
      data: kept(furtherData),
    }),
    parseHTML: () => [{ tag: inline ? 'card' : 'card[type=block]', priority: inline ? 50 : 60 }],
    renderHTML: ({ node: { attrs } }) => ['card', {
      type: inline ? 'inline' : 'block', name: attrs.name, editable: attrs.editable, 'data-id': attrs.id, ...attrs.data, value: attrs.value,
    }, ...cardElsewhere(attrs.name as string, attrs.value as string)],
    addNodeView: () => VueNodeViewRenderer(CardFrame),
  })
}

export const CardBlock = createCardNode('cardBlock')

export const CardInline = createCardNode('cardInline').extend({
  addProseMirrorPlugins: () => [writeBehindObjects],
  addCommands: () => ({
    insertCard: (name, value, type = 'inline') => ({ state, tr, dispatch }) => {
      if (!dispatch) return true
      const { cardBlock, cardInline, paragraph } = state.schema.nodes
      const card = (type === 'block' ? cardBlock : cardInline)!.create({ name, value: writeValue(value) })
      goBehindChosen(tr)
      if (type === 'inline') {
        tr.replaceSelectionWith(card, false)
        return true
      }
      const behind = insertBlock(tr, card)
      const next = tr.doc.nodeAt(behind)
      if (!next?.isTextblock || listOf(next)) tr.insert(behind, paragraph!.create())
      tr.setSelection(TextSelection.create(tr.doc, behind + 1)).scrollIntoView()
      return true
    },

    insertImageSet: (lists) => ({ state, tr, dispatch }) => {
      if (!dispatch) return true
      const { cardInline, paragraph } = state.schema.nodes
      const card = cardInline!.create({ name: 'image-set', value: writeValue({ lists }) })
      const behind = insertBlock(tr, paragraph!.create({ textAlign: 'center' }, card))
      tr.insert(behind, paragraph!.create())
      tr.setSelection(TextSelection.create(tr.doc, behind + 1)).scrollIntoView()
      return true
    },
  }),
})

/** What is chosen, be it a card or words, keeps its place: the new comes behind it. */
export function goBehindChosen(tr: Transaction): boolean {
  const { selection, doc } = tr
  if (!selection.empty) tr.setSelection(Selection.near(doc.resolve(selection.to), selection instanceof NodeSelection ? 1 : -1))
  return true
}

/** Puts a block behind the one with the cursor, or in its place when that is empty; answers where the new one ends. */
function insertBlock(tr: Transaction, block: ProseMirrorNode): number {
  const { $to } = tr.selection
  const isInEmptyBlock = $to.parent.isTextblock && !$to.parent.content.size
  const end = $to.depth ? $to.after() : $to.pos
  const start = isInEmptyBlock ? $to.before() : end
  tr.replaceWith(start, end, block)
  return start + block.nodeSize
}
