import { DOMParser as SchemaParser, type Node, type Schema } from '@tiptap/pm/model'
import { Transform } from '@tiptap/pm/transform'
import { joinLists } from '../../pasting/listLines'
import { normalise } from './normalise'

/** The one way in for every plan, ours or somebody else's: only what the schema knows gets through. */
export function readPlan(parsingContent: string, schema: Schema): Node {
  return joinLists(new Transform(SchemaParser.fromSchema(schema).parse(parseMarkup(parsingContent), { preserveWhitespace: true }))).doc
}

function parseMarkup(text: string): HTMLElement {
  // Browsers don't know `card` as an element that closes itself.
  const closed = text.replace(/<card\b((?:[^>"]|"[^"]*")*?)\/>/g, '<card$1></card>')
  return normalise(new DOMParser().parseFromString(`<body>${closed}</body>`, 'text/html').body)
}
