// Stands in for the drawing boards' own editor: points, lines and circles, kept by the boards' service.
{
  // Shapes must be created in this namespace; `createElement` would make unknown HTML elements
  // that draw nothing.
  const svg = 'http://www.w3.org/2000/svg'
  // `currentScript` is set only while the script itself runs, so the address is taken here and not
  // inside a method.
  const service = new URL('../boards/files/', document.currentScript.src)
  const tools = [['point', '点'], ['line', '线段'], ['circle', '圆']]

  const make = (shape) => {
    // A shape that has just been started has one point, and the second then falls back to the
    // first: a line of no length or a circle of radius 0. With [100, 100] and [103, 104] a circle
    // gets the radius 5.
    const [[x, y], [toX, toY] = [x, y]] = shape.points
    const element = document.createElementNS(svg, shape.kind === 'line' ? 'line' : 'circle')
    const values = shape.kind === 'line'
      ? { x1: x, y1: y, x2: toX, y2: toY }
      : { cx: x, cy: y, r: shape.kind === 'point' ? 6 : Math.hypot(toX - x, toY - y), fill: shape.kind === 'point' ? '#1677c8' : 'none' }
    for (const [name, value] of Object.entries({ ...values, stroke: '#1677c8', 'stroke-width': 3 })) element.setAttribute(name, value)
    return element
  }

  // The list `shapes` is the board's whole content: loading fills it, the pointer changes it,
  // `draw` shows it and `save` sends it. `id` starts as the given file's and is replaced by the
  // one the service answers with.
  class Editor {
    constructor(options) {
      Object.assign(this, { options, id: options.fileID, shapes: [], tool: 'line' })
      // A constructor can't wait, so callers learn through `success` that the board is ready.
      void this.open()
    }

    async open() {
      const { code, container, edit, fileID, success } = this.options
      // Without a file the board starts empty and nothing is fetched.
      if (fileID) {
        const answer = await fetch(new URL(`${fileID}?code=${code}`, service))
        if (!answer.ok) return
        this.shapes = (await answer.json()).shapes
      }
      this.field = document.createElementNS(svg, 'svg')
      // Shapes are kept in these 800 by 500 units, so a drawing fits whatever size the container
      // has.
      this.field.setAttribute('viewBox', '0 0 800 500')
      // `touch-action:none` stops the browser from taking a finger's drag for scrolling and
      // breaking off the stroke.
      this.field.style.cssText = 'display:block;width:100%;height:100%;background:#fff;touch-action:none'
      container.append(this.field)
      // Comes after the field is made, since the pointer handlers are set on it.
      if (edit) this.addTools(container)
      this.draw()
      success(this)
    }

    addTools(container) {
      const bar = document.createElement('div')
      bar.style.cssText = 'position:absolute;top:12px;left:12px;display:flex;gap:8px'
      const add = (text, press) => {
        const button = Object.assign(document.createElement('button'), { type: 'button', textContent: text, onclick: press })
        button.style.cssText = 'min-width:64px;min-height:44px'
        bar.append(button)
      }
      for (const [tool, text] of tools) add(text, () => { this.tool = tool })
      // Takes away the newest shape; on an empty board nothing happens.
      add('撤销', () => { this.shapes.pop(); this.draw() })
      container.append(bar)
      const at = ({ clientX, clientY }) => {
        // The inverse matrix leads from the screen to the drawing's units. With the field shown
        // 1600 by 1000 from the window's corner, a press at (400, 300) becomes [200, 150].
        const { x, y } = new DOMPoint(clientX, clientY).matrixTransform(this.field.getScreenCTM().inverse())
        return [Math.round(x), Math.round(y)]
      }
      this.field.onpointerdown = (event) => {
        // Keeps the moves coming when the pointer leaves the field during a stroke.
        this.field.setPointerCapture(event.pointerId)
        this.running = { kind: this.tool, points: [at(event)] }
        // The list holds the same object as `running`, so later moves change the shape in place.
        this.shapes.push(this.running)
        this.draw()
      }
      this.field.onpointermove = (event) => {
        if (!this.running || this.tool === 'point') return
        // Overwrites the second point instead of adding one, so a shape has two at the most.
        this.running.points[1] = at(event)
        this.draw()
      }
      this.field.onpointerup = () => { this.running = undefined }
    }

    draw() {
      // Rebuilds the elements from the list, so a change to `shapes` shows once this is called.
      this.field.replaceChildren(...this.shapes.map(make))
    }

    async save({ success, fileInfo }) {
      const body = JSON.stringify({ id: this.id, heading: fileInfo.heading, shapes: this.shapes })
      // `?code=` resolved against the service keeps its path and sets just the query. A new board
      // has no id, and JSON leaves undefined fields out.
      const answer = await fetch(new URL(`?code=${this.options.code}`, service), { method: 'POST', headers: { 'content-type': 'application/json' }, body })
      if (!answer.ok) return
      const file = await answer.json()
      // Kept so that the next save sends this id.
      this.id = file.id
      success(file)
    }
  }

  // Pages reach the editor through this global name.
  window.np = { NetPad_edit: Editor }
}
