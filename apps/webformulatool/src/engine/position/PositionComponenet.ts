import { Component } from '../core/Component.ts'
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import type { GroupInfo, GroupLocation } from '../core/records.ts'
import { registerServices } from '../core/registerServices.ts'
import { GROUP_TYPE } from '../tree/formulaTree.ts'

/** Tells for an element of the drawing or a place on the screen where it lies in the formula. */
export class PositionComponenet extends Component {
  private readonly formulaEditor: FormulaEditor

  constructor(editor: FormulaEditor) {
    super()
    this.formulaEditor = editor
    registerServices(editor, this, {
      'position.get.group': (element) => this.getGroupInfo(findAbove(element, isContainer)),
      'position.get.parent.group': (element) => this.getGroupInfo(findAbove(element, isGroup)),
      'position.get.wrap': (element) => findAbove(element, isWrap),
      'position.get.group.info': this.getGroupLocation,
      'position.get.parent.info': this.getParentLocation,
      'position.get.index': this.getIndex,
      'position.get.location.info': this.getLocationIndex,
      'position.get.area': (element, x) => x > middleOf(element.getBoundingClientRect()),
    })
  }

  private getGroupInfo(group: Element | null): GroupInfo | null {
    return group && this.formulaEditor.requestService('syntax.get.group.content', group.id)
  }

  private getGroupLocation(element: Element): GroupLocation | null {
    const group = this.getGroupInfo(findAbove(element, isContainer))
    return group && { group, index: indexOfHolder(group.content, element) }
  }

  private getParentLocation(element: Element): GroupLocation {
    const group = this.getGroupInfo(findAbove(element, isGroup))!
    return { group, index: group.content.indexOf(element as SVGGElement) }
  }

  private getIndex(group: Element, element: Element): number {
    return indexOfHolder(this.getGroupInfo(group)!.content, element)
  }

  /** The place between a group's children nearest to a screen x; −1 in a group without children. */
  private getLocationIndex(x: number, { content }: GroupInfo): number {
    for (let index = content.length - 1; index >= 0; index--) {
      const rect = content[index]!.getBoundingClientRect()
      if (rect.left < x) return x > middleOf(rect) ? index + 1 : index
    }
    return content.length === 0 ? -1 : 0
  }
}

function isContainer(element: Element): boolean {
  return element.getAttribute('data-type') === GROUP_TYPE.GROUP
}

function isGroup(element: Element): boolean {
  return isContainer(element) || element.getAttribute('data-type') === GROUP_TYPE.VIRTUAL
}

function isWrap(element: Element): boolean {
  return isGroup(element) || element.hasAttribute('data-flag')
}

/** The nearest element above the given one that is wanted, inside the formula's drawing. */
function findAbove(element: Element, isWanted: (element: Element) => boolean): Element | null {
  let above = element.parentNode as SVGElement | null
  // Tall brackets are an svg inside the formula's own, which is the one that has none around it.
  while (above?.ownerSVGElement && !isWanted(above)) above = above.parentNode as SVGElement | null
  return above?.ownerSVGElement ? above : null
}

/** The child that holds the element, or the last one for what belongs to the group itself, as its background. */
function indexOfHolder(children: Element[], element: Element): number {
  const index = children.findIndex((child) => child.contains(element))
  return index === -1 ? children.length - 1 : index
}

function middleOf({ left, width }: DOMRect): number {
  return left + width / 2
}
