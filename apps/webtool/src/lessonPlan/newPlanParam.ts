import { decodeBase64, encodeBase64 } from '../shell/utils/ciphers'

/** What the address of the editor says of a plan to create. */
export interface NewPlanParam { resourceName: string; parentId?: string; parsingContent?: string }

export function writeNewPlan({ resourceName, parentId, parsingContent }: NewPlanParam): string {
  return encodeBase64(JSON.stringify({ resourceName, ...(parentId && { parentId }), ...(parsingContent && { parsingContent }) }))
}

/** An unreadable text stands for a blank plan. Routers turn "+" into a blank, and links lose "=" at the end. */
export function readNewPlan(text: string): Partial<NewPlanParam> {
  try {
    const plan: unknown = JSON.parse(decodeBase64(text.replaceAll(' ', '+')))
    return typeof plan === 'object' && plan ? plan : {}
  } catch {
    return {}
  }
}
