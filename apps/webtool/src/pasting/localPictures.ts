import { readRtfPictures } from './rtfPictures'

const isOutOfReach = (address = '') => /^(?!https?:|data:)[a-z][\w+.-]*:/i.test(address.trim())

/**
 * Pasted markup may name pictures that lie on the disk or in the memory of the program it comes from. Takes them from
 * the RTF text beside it, where that holds them all, and answers how many had to stay behind.
 */
export function takeLocalPictures(pasted: HTMLElement, readRtf: () => string): number {
  const pictures = [...pasted.querySelectorAll('img')]
  const local = pictures.filter((picture) => isOutOfReach(picture.getAttribute('src') ?? picture.dataset.src))
  if (!local.length) return 0
  const carried = readRtfPictures(readRtf())
  const missing = local.filter((picture) => {
    const address = carried.length === pictures.length ? carried[pictures.indexOf(picture)] : undefined
    if (address) picture.setAttribute('src', address)
    else picture.remove()
    return !address
  })
  return missing.length
}
