import { type Check, useChecks as useTextChecks } from '@teaching/forms'
import { t } from '../shell/locale/i18n'

/** Checks that name their texts by key. */
export function useChecks<Field extends string>(checks: Record<Field, Check>) {
  return useTextChecks(checks, (key) => key && t(key))
}
