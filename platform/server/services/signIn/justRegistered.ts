import type { Teacher } from '../../store/accounts.ts'
import { worldPart } from '../../World.ts'

/** Teachers who may sign in at the old system once without the image's code, as pages do it for them after a registration. */
export const justRegistered = worldPart(() => new Set<Teacher>())
