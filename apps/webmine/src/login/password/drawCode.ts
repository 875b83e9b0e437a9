/** A whole number from `from` up to one less than `to`. */
function between(from: number, to: number): number {
  return Math.floor(from + Math.random() * (to - from))
}

function colour(from: number, to: number): string {
  return `rgb(${between(from, to)}, ${between(from, to)}, ${between(from, to)})`
}

/** Draws a code so that people read it more easily than programs do. */
export function drawCode(context: CanvasRenderingContext2D, code: string, width: number, height: number): void {
  context.fillStyle = colour(180, 230)
  context.fillRect(0, 0, width, height)
  context.textBaseline = 'top'
  ;[...code].forEach((character, index) => {
    context.save()
    context.font = `${between(20, 41)}px Simhei, sans-serif`
    context.fillStyle = colour(80, 150)
    context.translate(30 * index + 15, 15)
    context.rotate(between(-30, 30) * Math.PI / 180)
    context.fillText(character, -10, -15)
    context.restore()
  })
  for (let line = 0; line < 5; line++) {
    context.beginPath()
    context.moveTo(between(0, width), between(0, height))
    context.lineTo(between(0, width), between(0, height))
    context.strokeStyle = colour(180, 230)
    context.stroke()
  }
  for (let dot = 0; dot < 41; dot++) {
    context.beginPath()
    context.arc(between(0, width), between(0, height), 1, 0, 2 * Math.PI)
    context.fillStyle = colour(150, 200)
    context.fill()
  }
}
