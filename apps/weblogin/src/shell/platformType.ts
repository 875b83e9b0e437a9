/**
 * Sorts the device into "h5" or "pc" by its user agent, then by touch support together with a
 * tablet's name or window size. `isPc` is worked out once, when the module loads, while the
 * functions measure anew at each call.
 */
const phones = /android|Windows Phone|SymbianOS|openharmony|iPhone|iPod/i

export function isMobileDevice(): boolean {
  if (phones.test(navigator.userAgent)) return true
  const hasTouch = 'ontouchstart' in window || navigator.maxTouchPoints > 0
  return hasTouch && (/Tablet|Pad/i.test(navigator.userAgent) || hasTabletWindow())
}

function hasTabletWindow(): boolean {
  // Where the browser has no `orientation`, both flags come out false, and so does the result.
  const { orientation, innerWidth, innerHeight } = window
  const isUpright = orientation === 0 || orientation === 180
  const isLying = Math.abs(orientation) === 90
  return (isUpright && innerWidth >= 768 && innerHeight >= 1024) || (isLying && innerWidth >= 1024 && innerHeight >= 768)
}

export function getPlatformType(): 'h5' | 'pc' {
  return isMobileDevice() ? 'h5' : 'pc'
}

export const isPc = getPlatformType() === 'pc'
