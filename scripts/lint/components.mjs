const isCallback = ({ parent }) => parent?.type === 'CallExpression' && parent.callee.type === 'MemberExpression'
  && ['then', 'catch', 'finally'].includes(parent.callee.property.name)

/**
 * A component that is gone by then emits into the void: the dialog was closed while its request ran, the row has left
 * the list. A function that its owner hands over is heard all the same. Models are told by events, too; a dialog's own
 * flag is `DialogFrame`'s affair, which knows whether another one was opened since.
 */
const lateEmit = {
  create(context) {
    const functions = []
    const models = new Set()
    // What a late function hands on runs later still.
    const enter = (node) => functions.push({ isLate: isCallback(node) || Boolean(functions.at(-1)?.isLate) })
    const leave = () => functions.pop()
    const waited = () => { if (functions.length) functions.at(-1).isLate = true }
    const check = (node, isTold) => {
      if (isTold && functions.at(-1)?.isLate) context.report({ node, message: 'Nobody hears this once the component is gone: let its owner do the work.' })
    }
    return {
      FunctionDeclaration: enter,
      'FunctionDeclaration:exit': leave,
      FunctionExpression: enter,
      'FunctionExpression:exit': leave,
      ArrowFunctionExpression: enter,
      'ArrowFunctionExpression:exit': leave,
      'AwaitExpression:exit': waited,
      VariableDeclarator({ id, init }) {
        if (init?.callee?.name === 'defineModel') models.add(id.name)
      },
      // What is told may wait, too.
      'CallExpression:exit': (node) => check(node, node.callee.name === 'emit'),
      'AssignmentExpression:exit': (node) => check(node, node.left.property?.name === 'value' && models.has(node.left.object.name)),
    }
  },
}

export default { meta: { name: 'components' }, rules: { 'late-emit': lateEmit } }
