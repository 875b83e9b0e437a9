/** Common base of the editor's components: whatever is made with the editor and its own options. */
// oxlint-disable-next-line typescript/no-extraneous-class
export abstract class Component {}
