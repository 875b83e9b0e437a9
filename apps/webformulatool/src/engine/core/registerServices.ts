import type { FormulaEditor } from './FormulaEditor.ts'
import type { ServiceName, ServiceObject, Services } from './registry.ts'

/** Registers services of one operation each, which run with the provider as receiver. */
export function registerServices(editor: FormulaEditor, provider: object, services: Partial<Services>): void {
  for (const [name, operation] of Object.entries(services)) {
    editor.registerService(name as ServiceName, provider, { operation } as ServiceObject<ServiceName>)
  }
}
