import type { Component } from 'vue'
import type { CardValue } from '../document/cardValue'

/**
 * What a card's view gets. It asks for changes by the events `update` and `remove`, or by `settle` when they come by
 * themselves: nobody takes those back. `leave` says that its dialog is closed.
 */
export interface CardProps<Value extends CardValue = CardValue> {
  value: Value
  /** False in every read-only view. */
  editable: boolean
  /** Grows each time the teacher asks the card to open its dialog; a fresh card starts with 1. */
  opened?: number
}

export interface CardContext {
  value: CardValue
  update(change: CardValue): void
  remove(): void
  /** Asks the card to open its dialog. */
  open(): void
  /** Lets go of the card after a change of its look. */
  deactivate(): void
}

/** A button of the bar that shows over a chosen card. */
export interface CardAction {
  key: string
  /** Text, or the key of one. */
  title: string
  icon?: string
  isShown?(value: CardValue): boolean
  run(card: CardContext): void
}

export interface CardDefinition {
  name: string
  type: 'inline' | 'block'
  view: Component
  actions?: CardAction[]
}
