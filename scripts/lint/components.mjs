const isCallback = ({ parent }) => parent?.type === 'CallExpression' && parent.callee.type === 'MemberExpression'
  && ['then', 'catch', 'finally'].includes(parent.callee.property.name)

/**
 * A component that is gone by then emits into the void: the dialog was closed while its request ran, the row has left
 * the list. A function that its owner hands over (`DialogFrame`'s `work`) is heard all the same.
 */
const lateEmit = {
  create(context) {
    const functions = []
    const enter = (node) => functions.push({ isLate: isCallback(node) })
    const leave = () => functions.pop()
    const waited = () => { if (functions.length) functions.at(-1).isLate = true }
    const visitor = { AwaitExpression: undefined, 'AwaitExpression:exit': waited, 'ForOfStatement': (node) => node.await && waited() }
    for (const type of ['FunctionDeclaration', 'FunctionExpression', 'ArrowFunctionExpression']) Object.assign(visitor, { [type]: enter, [`${type}:exit`]: leave })
    delete visitor.AwaitExpression
    return {
      ...visitor,
      // Its arguments may wait, too.
      'CallExpression:exit'(node) {
        if (node.callee.name === 'emit' && functions.at(-1)?.isLate) {
          context.report({ node, message: 'Nobody hears this once the component is gone: let its owner do the work.' })
        }
      },
    }
  },
}

export default { meta: { name: 'components' }, rules: { 'late-emit': lateEmit } }
