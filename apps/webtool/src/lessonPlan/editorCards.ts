/*
 * Ties the name under which a card is stored to the way it is laid out, the Vue component that
 * draws it and the actions offered on it. The entries hold no state of their own: an action is
 * given the card when it runs, and reads or changes it through that. The map at the end is built
 * once from the list, so a card can be found by name without a search.
 */
import AppendixCard from './cards/AppendixCard.vue'
import type { CardAction, CardDefinition } from './cards/CardDefinition'
import CodeCard from './cards/CodeCard.vue'
import { downloadFile } from './cards/downloadFile'
import FormulaCard from './cards/FormulaCard.vue'
import ImageCard from './cards/ImageCard.vue'
import ImageSetCard from './cards/ImageSetCard.vue'
import MindMapCard from './cards/MindMapCard.vue'
import { CheckboxCard, FileCard, MentionCard, RuleCard, StatusCard, TestCard, VideoCard } from './cards/smallCards'

const editFormula: CardAction = { key: 'edit', title: 'editor.courseware.edit', run: (card) => card.open() }

/**
 * The actions made here share the key 'view', so the key alone doesn't tell them apart. The mode
 * that each one writes does.
 */
function showAs(mode: number, title: string, icon: string): CardAction {
  return {
    key: 'view',
    title,
    icon,
    run(card) {
      // Choosing the mode that is already stored ends here: nothing is written again and the card
      // isn't deactivated.
      if (card.value.mode === mode) return
      card.update({ mode })
      card.deactivate()
    },
  }
}

/** Every card that a plan may hold. Tables are cards in the stored plan only. */
export const editorCards: CardDefinition[] = [
  { name: 'hr', type: 'block', view: RuleCard },
  { name: 'checkbox', type: 'inline', view: CheckboxCard },
  { name: 'codeblock', type: 'block', view: CodeCard },
  { name: 'image', type: 'inline', view: ImageCard },
  { name: 'file', type: 'inline', view: FileCard },
  { name: 'video', type: 'block', view: VideoCard },
  { name: 'math', type: 'inline', view: FormulaCard, actions: [editFormula] },
  { name: 'status', type: 'inline', view: StatusCard },
  { name: 'mention', type: 'inline', view: MentionCard },
  { name: 'test', type: 'inline', view: TestCard, actions: [{ key: 'test', title: '测试按钮', run: () => alert('test button') }] },
  { name: 'custom-formula', type: 'inline', view: FormulaCard, actions: [editFormula] },
  {
    name: 'custom-appendix',
    type: 'inline',
    view: AppendixCard,
    actions: [
      showAs(1, 'editor.plugins.textReview', 'view-text'),
      showAs(2, 'editor.plugins.cardReview', 'view-card'),
      showAs(3, 'editor.plugins.viewReview', 'view-screen'),
      { key: 'download', title: 'editor.plugins.download', icon: 'download', run: ({ value }) => void downloadFile(String(value.src), String(value.name)) },
      { key: 'preview', title: 'editor.plugins.review', icon: 'eye', isShown: ({ mode }) => !mode || mode === 1, run: (card) => card.open() },
    ],
  },
  { name: 'mind-map', type: 'inline', view: MindMapCard },
  { name: 'image-set', type: 'inline', view: ImageSetCard },
]

/**
 * Names have to stay unique, since a later entry would silently replace an earlier one here. An
 * unknown name gives undefined.
 */
export const cardByName = new Map(editorCards.map((card) => [card.name, card]))
