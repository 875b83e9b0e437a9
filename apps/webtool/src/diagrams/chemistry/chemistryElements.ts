/*
 * Defines the node types of chemistry drawings, each a model that settles size and behaviour
 * paired with a view that draws it. Palette formulas and signs come from tables that run through a
 * factory, while the letters with a small number are edited in a Vue component inside the node.
 * What is typed there goes into the model's properties, from which setAttributes works out the
 * width again. Fixed formulas take letters and size from their table row instead.
 */
import { HtmlNode, HtmlNodeModel, type LogicFlow, RectNode, TextNode } from '@logicflow/core'
import { createApp, type App } from 'vue'
import { useI18n } from '../../shell/locale/LocalI18n'
import { TextNewModel } from '../shapes/baseModels'
import { drawLabel } from '../shapes/drawLabel'
import { draw, type DrawingClass, type ElementDefinition, type NodeDataClass } from '../shapes/ElementDefinition'
import { getTextStyleFunction } from '../shapes/elementStyles'
import { measureText } from '../shapes/measureText'
import { placeLabel } from '../shapes/placeLabel'
import { sized } from '../shapes/shapes'
import { drawFormula, elementarySubstances, type Formula, metallicOxides, nonMetallicOxides } from './formulas'
import { type Sign, signs } from './signs'
import SubSuperscriptEditor from './SubSuperscriptEditor.vue'

const formulaHeight = 28
/** What a finger still takes hold of. */
const narrowest = 20

/** Neither a wire nor a label can be put to a formula, and its letters give its size. */
class FormulaModel extends HtmlNodeModel {
  /**
   * Both flags are set after super, which would otherwise have the last word on them.
   */
  override initNodeData(data: LogicFlow.NodeConfig): void {
    super.initNodeData(data)
    this.text.editable = false
    this.resizable = false
  }

  override getDefaultAnchor(): [] {
    return []
  }

  /**
   * Width and height stay out of the stored properties, because setAttributes derives them from
   * the table row or the letters; a stored size could only contradict that.
   */
  override getData(): LogicFlow.NodeData {
    const data = super.getData()
    const { width: _width, height: _height, ...properties } = data.properties ?? {}
    return { ...data, properties }
  }
}

/**
 * Each row gets its own model and view class, which hold the row's values in their closure.
 */
function defineFormula({ type, parts, width }: Formula): ElementDefinition {
  const [[text, sub], [text2, sub2] = []] = parts as [[string, string], [string, string]?]
  // A single part leaves text2 and sub2 out altogether. H2O is read as H with 2 and O with an
  // empty count, so it has all four keys, with sub2 as ''.
  const own = text2 === undefined ? { text, sub } : { text, sub, text2, sub2 }
  // Drawn around the origin, so the view only has to translate it to the node's centre. For a
  // width of 30 the box runs from -15 to 15 and from -14 to 14; its transparent fill takes presses
  // between the letters.
  const __html = `<rect x="${-width / 2}" y="${-formulaHeight / 2}" width="${width}" height="${formulaHeight}" fill="transparent"/>${drawFormula(parts)}`
  return {
    type,
    model: class extends FormulaModel {
      override setAttributes(): void {
        Object.assign(this.properties, own)
        this.width = width
        this.height = formulaHeight
      }

      /**
       * A background colour among the properties becomes the fill behind the text; without one the
       * inherited style is passed on as it is.
       */
      override getTextStyle() {
        const { backgroundColor } = this.properties
        const style = super.getTextStyle()
        return getTextStyleFunction(backgroundColor ? { ...style, background: { fill: String(backgroundColor) } } : style, this.properties)
      }
    },
    view: class extends RectNode {
      override getShape() {
        const { x, y } = this.props.model
        return draw('g', { transform: `translate(${x} ${y})`, dangerouslySetInnerHTML: { __html } })
      }
    },
  }
}

function defineScript(type: string, textKey: 'text1' | 'text2', subKey: 'sub1' | 'sub2'): ElementDefinition {
  class CustomHtmlNodeModel extends FormulaModel {
    override setAttributes(): void {
      const { properties } = this
      // Only null or undefined gets the default: a letter that was emptied on purpose stays ''
      // while its number remains.
      properties[textKey] ??= 'X'
      properties[subKey] ??= '2'
      // The letters are measured at 16 pixels and the number at 12. A sum of 24.3 gives a width of
      // 25, while 17.9 is raised to the minimum of 20.
      const letters = measureText(String(properties[textKey]), { fontSize: 16 }) + measureText(String(properties[subKey]), { fontSize: 12 })
      this.width = Math.max(narrowest, Math.ceil(letters))
      this.height = formulaHeight
    }

    override getNodeStyle(): LogicFlow.CommonTheme {
      return { ...super.getNodeStyle(), stroke: '#AAAAAA', fill: 'transparent', strokeWidth: 0 }
    }
  }

  class CustomHtmlNode extends HtmlNode {
    #editor?: App

    override setHtml(root: Element): void {
      // The previous editor must go before its holder is replaced, or its app would live on in a
      // detached element.
      this.#editor?.unmount()
      const { properties } = this.props.model
      this.#editor = createApp(SubSuperscriptEditor, {
        [textKey]: properties[textKey],
        [subKey]: properties[subKey],
        onChange: ({ textData, subData }: { textData: string; subData: string }) => {
          // A step back or a template has put another model behind this view.
          const { model, graphModel } = this.props
          // Nobody would see it any more.
          if (!textData.trim() && !subData.trim()) return graphModel.deleteNode(model.id)
          // A node with just one blank field gets this far and is kept. Comparing first matters
          // because setting equal values would still count as something new.
          const { [textKey]: text, [subKey]: sub } = model.properties
          // Anything new puts a fresh editor here, and the inputs have only just opened.
          if (text !== textData || sub !== subData) model.setProperties({ [textKey]: textData, [subKey]: subData })
        },
      })
      const holder = document.createElement('div')
      root.replaceChildren(holder)
      this.#editor.mount(holder)
    }

    /**
     * The kit doesn't know of the Vue app, so it has to be ended together with the view.
     */
    override componentWillUnmount(): void {
      this.#editor?.unmount()
      super.componentWillUnmount()
    }
  }

  return { type, view: CustomHtmlNode, model: CustomHtmlNodeModel }
}

function defineSign({ type, isFixed = false, inset = 21, draw: drawSign }: Sign): ElementDefinition {
  return {
    type,
    model: class extends (sized(64, 64) as NodeDataClass) {
      /** A condition stands above the sign. */
      override initNodeData(data: LogicFlow.NodeConfig): void {
        // The label has to be in the data before super builds the model from it.
        placeLabel(data, { x: 0, y: -16 })
        super.initNodeData(data)
      }

      override setAttributes(): void {
        super.setAttributes()
        // Has to follow super, so that a fixed sign stays fixed whatever the base class sets.
        this.resizable = !isFixed
      }

      override getDefaultAnchor(): [] {
        return []
      }
    },
    view: class extends RectNode {
      override getShape() {
        // With a box of 64 by 64 and an inset of 21, the grip spans 21 to 43 across and 8 to 46
        // down. A wider box widens it by the same amount; below 64 it stops shrinking, so the sign
        // can still be grasped.
        const { x, y, width, height } = this.props.model
        // The whole box counts for pictures. But formulas stand close by, within it: a press on them is theirs, and one above the sign is for its condition.
        const grip = `<rect x="${inset}" y="8" width="${Math.max(width, 64) - 2 * inset}" height="${Math.max(height, 64) - 26}" fill="transparent" stroke="none"/>`
        // The model's x and y are the centre, but the sign is drawn from its top left corner: at
        // 100, 100 with a size of 64 it is moved to 68, 68.
        return draw('g', {
          transform: `translate(${x - width / 2} ${y - height / 2})`,
          fill: 'none',
          stroke: 'rgb(70,70,70)',
          strokeWidth: 2,
          dangerouslySetInnerHTML: { __html: `<rect width="${width}" height="${height}" fill="transparent" stroke="none" pointer-events="none"/>${grip}${drawSign(width, height)}` },
        })
      }

      override getText() {
        return drawLabel(this.props.model, { wraps: true, growsUp: true })
      }
    },
  }
}

/** The letter of an "x₂". */
class yuansuModel extends TextNewModel {
  /**
   * As long as this holds, a double click selects the whole letter and typing replaces it. An x
   * typed by hand counts as unwritten too.
   */
  override get isUnwritten(): boolean {
    return this.text.value === 'x'
  }

  /**
   * A missing, zero or unreadable size falls back to 16; a stored '20' becomes 20.
   */
  override getTextStyle() {
    return { ...super.getTextStyle(), fontSize: Number(this.properties.fontSize) || 16 }
  }
}

/** A text that begins with the word for it, in the language of the moment. */
class ChemistryTextModel extends TextNewModel {
  override get firstText(): string {
    return useI18n('chemicalFormula').t('comps.txt')
  }
}

export const formulaElements = [...metallicOxides, ...nonMetallicOxides, ...elementarySubstances].map(defineFormula)
/**
 * The property names are part of stored drawings. Under another key the old letters would not be
 * found, and the defaults X and 2 would appear instead.
 */
export const scriptElements = [defineScript('SubTextNode', 'text1', 'sub1'), defineScript('SuperTextNode', 'text2', 'sub2')]
export const signElements = signs.map(defineSign)
export const Yuansu: ElementDefinition = { type: 'yuansu', view: TextNode as DrawingClass, model: yuansuModel }
export const ChemistryText: ElementDefinition = { type: 'pro-text', view: TextNode as DrawingClass, model: ChemistryTextModel }
