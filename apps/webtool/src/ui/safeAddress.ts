/** Plans come from other people too, so every address in them is checked before the page uses it. */

/** An address that may be followed by a click; undefined for scripts and the like. */
export function safeLink(address: unknown): string | undefined {
  return allow(address, ['http:', 'https:', 'mailto:', 'tel:', 'ftp:'])
}

/** An address from which the page may load a picture or a file. */
export function safeSource(address: unknown): string | undefined {
  const text = String(address ?? '')
  if (/^data:(image|video|audio)\/[\w.+-]+[;,]/i.test(text)) return text
  return allow(text, ['http:', 'https:', 'blob:'])
}

/** A stored path as an address: names such as "第1课 #2.pdf" hold characters that would end it early. */
export function fileAddress(path: string): string {
  const encoded = path.replace(/%(?![\dA-F]{2})/gi, '%25').replaceAll('#', '%23')
  // A question mark belongs to the name, unless the address carries a signature of its own.
  return /\?[\w-]+=/.test(encoded) ? encoded : encoded.replaceAll('?', '%3F')
}

function allow(address: unknown, protocols: string[]): string | undefined {
  if (typeof address !== 'string' || !address.trim()) return undefined
  try {
    return protocols.includes(new URL(address, 'https://page.invalid').protocol) ? address : undefined
  } catch {
    return undefined
  }
}
