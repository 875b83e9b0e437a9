import type { ObjectDirective } from 'vue'

/** The nearest control in the next row, or at an end the next one in their order. */
function beyond(controls: HTMLElement[], from: number, step: 1 | -1): number {
  const boxes = controls.map((control) => control.getBoundingClientRect())
  const own = boxes[from]!
  const rank = (index: number) => Math.abs(boxes[index]!.top - own.top) * 1000 + Math.abs(boxes[index]!.left - own.left)
  const [nearest] = [...boxes.keys()]
    .filter((index) => (step > 0 ? boxes[index]!.top >= own.bottom : boxes[index]!.bottom <= own.top) && index !== from)
    .toSorted((one, other) => rank(one) - rank(other))
  return own.height && nearest !== undefined ? nearest : from + step
}

function goalOf(key: string, controls: HTMLElement[], from: number): number | undefined {
  const isMirrored = getComputedStyle(controls[0]!).direction === 'rtl'
  switch (key) {
    case 'Home': return 0
    case 'End': return controls.length - 1
    case 'ArrowDown': return beyond(controls, from, 1)
    case 'ArrowUp': return beyond(controls, from, -1)
    case 'ArrowRight': return from + (isMirrored ? -1 : 1)
    case 'ArrowLeft': return from + (isMirrored ? 1 : -1)
    default: return undefined
  }
}

/** Arrows, Home and End lead from one control to the next, round and round. Answers where they led. */
export function moveFocus(event: KeyboardEvent, controls: HTMLElement[]): HTMLElement | undefined {
  const from = controls.indexOf(document.activeElement as HTMLElement)
  const goal = from < 0 ? undefined : goalOf(event.key, controls, from)
  if (goal === undefined) return undefined
  event.preventDefault()
  const next = controls[(goal + controls.length) % controls.length]
  next?.focus()
  return next
}

const tabsOf = (list: HTMLElement) => [...list.querySelectorAll<HTMLElement>('[role=tab]:not(:disabled)')]

/** Tab leads to the chosen one alone, arrows to the others. */
function markChosen(list: HTMLElement): void {
  const tabs = tabsOf(list)
  const chosen = tabs.find((tab) => tab.ariaSelected === 'true') ?? tabs[0]
  for (const tab of tabs) tab.tabIndex = tab === chosen ? 0 : -1
}

/** For every `tablist`: arrow keys choose the next tab. */
export const vTabs: ObjectDirective<HTMLElement> = {
  mounted(list) {
    markChosen(list)
    list.addEventListener('keydown', (event) => {
      if (!event.ctrlKey && !event.altKey && !event.metaKey) moveFocus(event, tabsOf(list))?.click()
    })
  },
  updated: markChosen,
}
