import { DOMParser as SchemaParser, type Node, type Schema } from '@tiptap/pm/model'
import { normalise } from './normalise'

/** The one way in for every plan, ours or somebody else's: only what the schema knows gets through. */
export function readPlan(parsingContent: string, schema: Schema): Node {
  return SchemaParser.fromSchema(schema).parse(parseMarkup(parsingContent), { preserveWhitespace: true })
}

function parseMarkup(text: string): HTMLElement {
  // Browsers don't know `card` as an element that closes itself.
  const closed = text.replace(/<card\b((?:[^>"]|"[^"]*")*?)\/>/g, '<card$1></card>')
  return normalise(new DOMParser().parseFromString(`<body>${closed}</body>`, 'text/html').body)
}
