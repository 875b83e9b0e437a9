/**
 * A lint rule that finds message and clipboard access by the shape of the syntax alone: one
 * visitor looks at member accesses, the other at calls, and both report the same text.
 */
const message = 'Inside the teacher space this reaches the wrong window: shell/surroundings.ts knows the right one.'

/**
 * Takes dotted access only: in `a[postMessage]` the property is a variable, whose name says
 * nothing of the member.
 */
const isNamed = ({ computed, property }, ...names) => !computed && names.includes(property.name)

/** An embedded page's code runs in another window than the one that hosts, framed pages and the clipboard know. */
const surroundings = {
  create: (context) => ({
    MemberExpression(node) {
      // Compares source text, so `window.navigator.clipboard` matches as `navigator.clipboard`
      // does.
      const isClipboard = isNamed(node, 'clipboard') && context.sourceCode.getText(node.object).endsWith('navigator')
      const isHearing = isNamed(node, 'onmessage') && ['window', 'self', 'globalThis'].includes(node.object.name)
      if (isClipboard || isHearing || isNamed(node, 'postMessage', 'rawWindow')) context.report({ node: node.property, message })
    },
    CallExpression({ callee, arguments: [event] }) {
      const name = callee.type === 'MemberExpression' ? callee.property.name : callee.name
      if (name === 'addEventListener' && event?.value === 'message') context.report({ node: event, message })
    },
  }),
}

export default { meta: { name: 'page' }, rules: { surroundings } }
