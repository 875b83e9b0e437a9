/**
 * Decodes a Base64 text that was cut anywhere, piece by piece: whole, a long file would need several times its size.
 * Some hosts break the text into lines.
 */
export function decodePieces(pieces: string[]): Uint8Array<ArrayBuffer>[] {
  let rest = ''
  return pieces.map((piece, index) => {
    const text = rest + piece.replace(/\s+/g, '')
    const isLast = index === pieces.length - 1
    const end = isLast ? text.length : text.length - text.length % 4
    rest = text.slice(end)
    return toBytes(atob(text.slice(0, end)))
  })
}

function toBytes(binary: string): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(binary.length)
  for (let index = 0; index < binary.length; index++) bytes[index] = binary.charCodeAt(index)
  return bytes
}
