/*
 * Lists the picture addresses for a menu code, in the language of the request; an unknown or
 * missing code gives an empty list, not a refusal.
 */
import { defineService, newSystem } from '../service.ts'
import { withAccessToken } from '../store/signedIn.ts'

/** The place in the teacher space that shows them, and their pictures. */
const banners: Record<string, string[]> = {
  gongzuotai001: ['open-lessons', 'lesson-plans', 'reading-corner'],
}

export default defineService({
  base: '/services/gateway/api/resource/banner',
  routes: {
    'GET /getBannerListByMenuCode': withAccessToken(({ origin, query, headers }) => {
      // Part of the picture's file name, so each banner needs both versions.
      const language = String(headers['accept-language']).startsWith('zh') ? 'zh' : 'en'
      const pictures = banners[query.get('menuCode') ?? ''] ?? []
      return newSystem.success(pictures.map((name) => ({ bannerPath: `${origin}/services/pictures/banners/${name}-${language}.svg` })))
    }),
  },
})
