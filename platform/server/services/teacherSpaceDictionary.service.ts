/*
 * Answers a signed-in teacher's request for a list of codes by its name; an unknown or missing
 * name gives an empty list rather than a refusal.
 */
import fileTypes from '../seed/fileTypes.json' with { type: 'json' }
import { defineService, newSystem } from '../service.ts'
import { withAccessToken } from '../store/signedIn.ts'

const dictionaries: Record<string, unknown[]> = {
  'velmo.SystemConfig.resourcePlatform.resourceType': fileTypes,
}

/** Lists of codes that the whole platform shares. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /resource/common/dict/getItemsByEnCodeName': withAccessToken(({ query }) =>
      newSystem.success(dictionaries[query.get('enCodeName') ?? ''] ?? [])),
  },
})
