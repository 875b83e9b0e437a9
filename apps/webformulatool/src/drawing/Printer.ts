/*
 * Turns the paper into a PNG, which a command hands to its caller and a service passes on for
 * display. Both run the same sequence: fit the paper to the formula, start the picture, put the
 * view back. The paper is the one the user edits on, so whatever the preparation changes stays on
 * screen until it is restored.
 */
import { Component, registerServices, type FormulaEditor, type FormulaPaper, type FormulaPicture } from '../engine/index.ts'
import { showPicture } from './showPicture.ts'

/** Takes pictures of the formula alone: without cursor and tint, whole, and in its natural size. */
export class Printer extends Component {
  constructor(private readonly formulaEditor: FormulaEditor) {
    super()
    registerServices(formulaEditor, this, { 'print.image': this.printImage })
    formulaEditor.registerCommand('get.image.data', this, this.getImageData)
  }

  private getImageData(callback: (image: FormulaPicture) => void): void {
    this.takePicture((img, { width, height }) => callback({ width, height, img }))
  }

  private printImage(): void {
    this.takePicture((img) => showPicture(img, () => this.formulaEditor.execCommand('focus')))
  }

  private takePicture(callback: (img: string, paper: FormulaPaper) => void): void {
    const paper = this.formulaEditor.requestService('render.get.canvas')
    this.prepare(paper)
    paper.toPNG((img) => callback(img, paper))
    // The picture was taken above, whenever it comes.
    this.restore(paper)
  }

  private prepare({ node, container }: FormulaPaper): void {
    const { width, height } = container.getRenderBox()
    node.setAttribute('width', String(width))
    node.setAttribute('height', String(height))
    // Without a view box, and with the formula moved to 0,0, one unit is one pixel, so the size
    // set above frames exactly the formula.
    this.formulaEditor.requestService('render.clear.canvas.transform')
    this.formulaEditor.requestService('control.cursor.hide')
    this.formulaEditor.requestService('render.clear.select')
  }

  private restore({ node }: FormulaPaper): void {
    node.setAttribute('width', '100%')
    node.setAttribute('height', '100%')
    // Relies on the view box and offset that the preparation saved.
    this.formulaEditor.requestService('render.revert.canvas.transform')
    this.formulaEditor.requestService('control.cursor.relocation')
    this.formulaEditor.requestService('render.reselect')
  }
}
