/*
 * Holds the drawn object tree, an index of where its nodes stand and one cursor record, and offers
 * them to the rest of the editor as services and commands. A redraw hands in a new tree, which
 * renews the index and then sets, keeps or resets the cursor. The move and delete helpers call
 * back into this class for the cursor, nodes and places, and write their result through
 * updateCursor. LaTeX with cursor marks comes from putting marks into one node for a moment and
 * serializing the whole tree. Lookups need a tree, so updateObjTree has to run before them.
 */
import { Component } from '../core/Component.ts'
import type { GroupObject, ObjectTree, ObjectTreeEntry } from '../core/drawing.ts'
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import type { CursorRecord, GroupInfo, MarkedSource } from '../core/records.ts'
import { registerServices } from '../core/registerServices.ts'
import { cursorCharacter, GROUP_TYPE, type FormulaNode } from '../tree/formulaTree.ts'
import { isGroup, isNode } from '../tree/nodes.ts'
import { DeleteComponent } from './DeleteComponent.ts'
import { MoveComponent } from './MoveComponent.ts'
import { TreeMap, type TreePlace } from './TreeMap.ts'

/** Keeps the formula as it is drawn and the cursor in it, and answers the other components' questions about both. */
export class SyntaxComponent extends Component {
  private readonly formulaEditor: FormulaEditor
  /**
   * Until the first updateCursor this starting record stands for "no cursor": hasCursorInfo
   * compares groupId with the value set here, so the two must change together.
   */
  private readonly record = { cursor: { groupId: '', startOffset: -1, endOffset: -1 } }
  /**
   * The helpers are built before the constructor body sets formulaEditor, which works because
   * their constructors only store the reference.
   */
  private readonly components = { move: new MoveComponent(this), delete: new DeleteComponent(this) }
  private objTree!: ObjectTree
  private treeMap!: TreeMap

  constructor(editor: FormulaEditor) {
    super()
    this.formulaEditor = editor
    this.initServices()
    editor.registerCommand('get.source', this, this.getSource)
    editor.registerCommand('content.is.empty', this, this.hasRootPlaceholder)
  }

  getObjectTree(): ObjectTree {
    return this.objTree
  }

  /** A drawing that held cursor marks says where the cursor is. */
  updateObjTree(objTree: ObjectTree): void {
    this.objTree = objTree
    // Places are keyed by node object, so the map has to be replaced together with the tree, or
    // placeOf would miss the new nodes.
    this.treeMap = new TreeMap(objTree.parsedTree)
    if (objTree.select?.groupId) this.updateCursor(objTree.select)
    else if (this.hasCursorInfo() && !this.isCursorInFormula()) this.moveCursorToEnd()
  }

  /**
   * Hands out a copy, so changing the result does not move the cursor.
   */
  getCursorRecord(): CursorRecord {
    return { ...this.record.cursor }
  }

  /**
   * Leaving out endOffset gives a caret. Offsets are stored in order, so a selection made
   * backwards from 3 to 1 becomes 1 to 3; slicing, deleting and the width test in
   * isSelectPlaceholder rely on that.
   */
  updateCursor(group: string | CursorRecord, startOffset = 0, endOffset = startOffset): void {
    const record = typeof group === 'string' ? { groupId: group, startOffset, endOffset } : group
    this.record.cursor = {
      groupId: record.groupId,
      startOffset: Math.min(record.startOffset, record.endOffset),
      endOffset: Math.max(record.startOffset, record.endOffset),
    }
  }

  hasCursorInfo(): boolean {
    return this.record.cursor.groupId !== ''
  }

  getGroupNode(id: string): FormulaNode {
    return this.findEntry(id).strGroup
  }

  getGroupObject(id: string): GroupObject {
    return this.findEntry(id).objGroup
  }

  getGroupContent(id: string): GroupInfo {
    const { strGroup, objGroup } = this.findEntry(id)
    return { id: strGroup.attr!.id, groupObj: objGroup.node, content: objGroup.operands.map(({ node }) => node) }
  }

  /** Undefined for the root. */
  placeOf(node: FormulaNode): TreePlace | undefined {
    return this.treeMap.placeOf(node)
  }

  isRootTree(node: FormulaNode): boolean {
    return node.attr?.['data-root'] !== undefined
  }

  /**
   * True for a structure with slots as well as for a container, so it covers more than isGroup.
   */
  isGroupNode(id: string): boolean {
    return this.getGroupNode(id).attr?.['data-type'] !== undefined
  }

  /**
   * An unknown id gives false here, where getGroupNode would throw.
   */
  isPlaceholder(id: string): boolean {
    return this.objTree.mapping[id]?.strGroup.name === 'placeholder'
  }

  /**
   * Throws when the cursor's group is not in the tree, because the node is looked up before the
   * offsets are compared.
   */
  isSelectPlaceholder(): boolean {
    const { groupId, startOffset, endOffset } = this.record.cursor
    const selected = this.getGroupNode(groupId).operand[startOffset]
    return endOffset - startOffset === 1 && isNode(selected) && selected.name === 'placeholder'
  }

  hasRootPlaceholder(): boolean {
    const [first] = this.objTree.parsedTree.operand
    return isNode(first) && first.name === 'placeholder'
  }

  /** The formula's LaTeX with the cursor's marks in it: one for a caret, two around a selection. */
  serialization(): MarkedSource {
    const { groupId, startOffset, endOffset } = this.record.cursor
    const marked = this.serializeMarked(this.getGroupNode(groupId), startOffset, endOffset)
    // serializeMarked writes two marks even for a caret, so the first of the pair is cut out here.
    const start = marked.indexOf(cursorCharacter)
    const str = startOffset === endOffset ? marked.slice(0, start) + marked.slice(start + 1) : marked
    // Both offsets count in str with the marks still in it: b selected in abc gives 1 and 3, and a
    // caret between a and b gives 1 twice.
    return { str, startOffset: start, endOffset: str.lastIndexOf(cursorCharacter) }
  }

  /** Selects a whole container, or the structure that a slot belongs to, and gives the span of its LaTeX. */
  updateSelection({ id }: GroupInfo): MarkedSource {
    let node = this.getGroupNode(id)
    let [start, end] = [0, node.operand.length]
    // Each turn climbs to the parent and narrows the span to the child just left, so a structure
    // at index 1 becomes the span 1 to 2 of its container. The root has no place, so it must
    // itself be a container for the climb to end.
    while (!isGroup(node)) {
      const { parent, index } = this.placeOf(node)!
      node = parent
      start = index
      end = index + 1
    }
    this.updateCursor(node.attr!.id, start, end)
    const marked = this.serializeMarked(node, start, end)
    const startOffset = marked.indexOf(cursorCharacter)
    // Unlike in serialization, only the opening mark goes, so the offsets bound the selected text
    // itself: for all of ab, str is ab with the closing mark, and the offsets are 0 and 2.
    const str = marked.slice(0, startOffset) + marked.slice(startOffset + 1)
    return { str, startOffset, endOffset: str.indexOf(cursorCharacter) }
  }

  /** The formula's LaTeX as it is stored and handed over. */
  getSource(): string {
    // Even without marks in the result this goes through serialization, so the cursor's group must
    // be in the tree.
    return this.serialization().str.replaceAll(cursorCharacter, '')
  }

  private initServices(): void {
    const { move, delete: deletion } = this.components
    // The root services look up the literal id "root", so the mapping needs that key besides the
    // root's own id, which moveCursorToEnd uses.
    registerServices(this.formulaEditor, this, {
      'syntax.update.objtree': this.updateObjTree,
      'syntax.get.objtree': this.getObjectTree,
      'syntax.get.group.object': this.getGroupObject,
      'syntax.is.root.node': (id) => this.isRootTree(this.getGroupNode(id)),
      'syntax.is.group.node': this.isGroupNode,
      'syntax.is.virtual.node': (id) => this.getGroupNode(id).attr?.['data-type'] === GROUP_TYPE.VIRTUAL,
      'syntax.is.placeholder.node': this.isPlaceholder,
      'syntax.is.select.placeholder': this.isSelectPlaceholder,
      'syntax.has.root.placeholder': this.hasRootPlaceholder,
      'syntax.valid.brackets': (id) => this.getGroupNode(id).attr?.['data-brackets'] !== undefined,
      'syntax.get.group.content': this.getGroupContent,
      'syntax.get.root.group.info': () => this.getGroupContent('root'),
      'syntax.get.root': () => this.getGroupObject('root'),
      'syntax.update.record.cursor': this.updateCursor,
      'syntax.update.selection': this.updateSelection,
      'syntax.get.record.cursor': this.getCursorRecord,
      'syntax.has.cursor.info': this.hasCursorInfo,
      'syntax.serialization': this.serialization,
      'syntax.cursor.move.left': () => move.leftMove(),
      'syntax.cursor.move.right': () => move.rightMove(),
      'syntax.delete.group': () => deletion.deleteGroup(),
    })
  }

  /** A formula that was drawn without a cursor may leave the old one in a group that is gone. */
  private isCursorInFormula(): boolean {
    const { groupId, endOffset } = this.record.cursor
    const group = this.objTree.mapping[groupId]?.strGroup
    // The offset may equal the length, which is the place behind the last child: in x+1 an end of
    // 3 fits and 4 does not. The start needs no test, since it is never greater than the end.
    return isGroup(group) && endOffset <= group.operand.length
  }

  private moveCursorToEnd(): void {
    const { attr, operand } = this.objTree.parsedTree
    // A lone placeholder is selected as a whole, from 0 to 1; x+1 gets a caret at 3.
    this.updateCursor(attr!.id, this.hasRootPlaceholder() ? 0 : operand.length, operand.length)
  }

  private findEntry(id: string): ObjectTreeEntry {
    const entry = this.objTree.mapping[id]
    if (!entry) throw new Error(`FormulaEditor: not found group, ${id}`)
    return entry
  }

  /**
   * Serializes the whole formula, not just the given node, so positions in the result count from
   * the formula's beginning.
   */
  private serializeMarked(node: FormulaNode, start: number, end: number): string {
    const { operand } = node
    node.operand = [
      ...operand.slice(0, start),
      cursorCharacter,
      ...operand.slice(start, end),
      cursorCharacter,
      ...operand.slice(end),
    ]
    try {
      return this.formulaEditor.requestService('parser.latex.serialization', this.objTree.parsedTree)
    } finally {
      // Puts the untouched operand array back even when serializing throws, so marks never stay in
      // the tree.
      node.operand = operand
    }
  }
}
