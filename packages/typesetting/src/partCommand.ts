import { Configuration } from '@mathjax/src/js/input/tex/Configuration.js'
import { CommandMap } from '@mathjax/src/js/input/tex/TokenMap.js'
import type { ParseMethod } from '@mathjax/src/js/input/tex/Types.js'

/**
 * `\part{7}{x+1}` draws x+1 in an element of its own, with the attribute `data-part="7"` and a transparent `rect` of
 * its box.
 */
const part: ParseMethod = (parser, token) => {
  const name = String(token)
  const number = parser.GetArgument(name)
  const content = parser.ParseArg(name)
  // A single symbol has an element of its own anyway.
  const isMarkable = content.isToken && !content.attributes.hasExplicit('data-part')
  const node = isMarkable ? content : parser.create('node', 'mrow', [content])
  node.attributes.set('data-part', number)
  node.attributes.set('mathbackground', 'transparent')
  parser.Push(node)
}

const commands = new CommandMap('part', { part: [part] })
Configuration.create('part', { handler: { macro: [commands.name] } })
