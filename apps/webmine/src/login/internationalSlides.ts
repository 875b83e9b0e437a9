import type { useI18n } from '../shell/locale/LocaleManager'
import { type CarouselSlide, standardSlides } from './standardSlides'

/** The standard slides in the page's language. */
export function internationalSlides(t: ReturnType<typeof useI18n>['t']): CarouselSlide[] {
  return standardSlides.map(({ logoPic }, index) => ({
    logoPic,
    tips1: t(`auth.index.carousel.tips1_${index + 1}`),
    tips2: t(`auth.index.carousel.tips2_${index + 1}`),
  }))
}
