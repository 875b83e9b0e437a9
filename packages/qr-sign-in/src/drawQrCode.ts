export const loadDrawing = () => import('qrcode')

/** Draws a code as a picture's address: sharp at every size on a screen, and without a margin of its own. */
export async function drawQrCode(text: string): Promise<string> {
  const { toDataURL } = await loadDrawing()
  return toDataURL(text, { errorCorrectionLevel: 'L', margin: 0, scale: 8, color: { dark: '#000000', light: '#ffffff' } })
}
