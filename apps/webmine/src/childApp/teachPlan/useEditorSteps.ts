import { useRouter } from 'vue-router'

declare global {
  /** What the editor offers on the page. */
  interface Window {
    /** Stores the text with its PDF. Hosts call it before they close a window. */
    syncData?: () => Promise<boolean>
    /** Stores the text; the PDF follows behind other pages. */
    leavePlan?: () => Promise<boolean>
    stepBack?: () => void
  }
}

/** What the editor tells of itself. */
export interface EditorNews {
  /** How many of its own pages lie behind the present one. */
  steps?: number
  /** The plan that it has made from a template. */
  plan?: { id: string; userId: string }
}

/**
 * Each step within the editor has an entry in the window's history, so that a step back leads from teaching to the plan, and
 * from there to the page before. Only this app hears of it: it may ask first.
 */
export function useEditorSteps() {
  const { options: { history }, go, back } = useRouter()
  let steps = 0

  function follow(now: number): void {
    for (; steps < now; steps++) history.push(history.location)
    if (now < steps) history.go(now - steps, false)
    steps = now
  }

  /** The window has gone back by an entry that belongs to this page. */
  function stepBack(): void {
    if (steps) {
      steps -= 1
      window.stepBack?.()
    } else {
      // Left from before a reload: the editor has begun anew.
      back()
    }
  }

  return { follow, stepBack, leave: () => go(-1 - steps) }
}
