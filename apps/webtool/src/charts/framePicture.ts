/** Puts a chart onto a white card with round corners. */
export async function framePicture(picture: string): Promise<string> {
  const image = new Image()
  image.src = picture
  // The size is known only once the picture is decoded. One that can't be decoded rejects the
  // promise.
  await image.decode()

  const canvas = document.createElement('canvas')
  canvas.width = image.width + 4
  canvas.height = image.height + 4
  const context = canvas.getContext('2d')!
  traceCard(context, canvas.width, canvas.height, 24)
  context.fillStyle = '#ffffff'
  // Has to come before the picture, whose background may be transparent.
  context.fill()
  context.strokeStyle = '#E5E5E5'
  // Half of the line falls outside the canvas, so 4 pixels show along the straight edges.
  context.lineWidth = 8
  context.stroke()
  // Still uses the path from traceCard, and keeps the picture within the round corners.
  context.clip()
  context.drawImage(image, 4, 4, image.width - 8, image.height - 8)
  return canvas.toDataURL('image/png')
}

function traceCard(context: CanvasRenderingContext2D, width: number, height: number, radius: number): void {
  context.beginPath()
  context.moveTo(radius, 0)
  context.lineTo(width - radius, 0)
  context.quadraticCurveTo(width, 0, width, radius)
  context.lineTo(width, height - radius)
  context.quadraticCurveTo(width, height, width - radius, height)
  context.lineTo(radius, height)
  context.quadraticCurveTo(0, height, 0, height - radius)
  context.lineTo(0, radius)
  context.quadraticCurveTo(0, 0, radius, 0)
  context.closePath()
}
