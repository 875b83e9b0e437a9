/** Width and height of a PNG picture, given as a data URL. */
export function pictureSize(address: string): { width: number; height: number } {
  const bytes = Buffer.from(address.replace('data:image/png;base64,', ''), 'base64')
  return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) }
}
