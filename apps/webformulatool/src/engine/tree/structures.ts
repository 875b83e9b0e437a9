/** The commands and environments with slots. */
import type { NodeName } from './formulaTree.ts'

export interface CommandRow {
  name: NodeName
  /** What stands after the command. "limits" takes `^` and `_`, "body" a placeholder or a group, if there is one. */
  takes: readonly ('slot' | 'optional' | 'text' | 'limits' | 'body')[]
  /** The command that the typesetter knows it by. */
  drawn?: string
}

function rows(names: string, row: CommandRow): [string, CommandRow][] {
  return names.trim().split(/\s+/).map((name) => [`\\${name}`, row])
}

const structure = 'structure'

export const commandTable: ReadonlyMap<string, CommandRow> = new Map([
  ...rows('frac dfrac tfrac cfrac', { name: 'fraction', takes: ['slot', 'slot'] }),
  ...rows('sqrt', { name: 'radical', takes: ['optional', 'slot'] }),
  ...rows('sum prod coprod bigcup bigcap bigvee bigwedge bigoplus bigotimes bigodot biguplus bigsqcup', {
    name: 'summation',
    takes: ['limits', 'body'],
  }),
  ...rows('int iint iiint iiiint oint oiint oiiint', { name: 'integration', takes: ['limits', 'body'] }),
  ...rows(
    `sin cos tan cot sec csc arcsin arccos arctan sinh cosh tanh coth log ln lg exp lim liminf limsup max min sup inf
     det dim ker gcd deg arg hom Pr`,
    { name: 'function', takes: ['limits', 'body'] },
  ),
  ...rows(
    `overline underline overrightarrow overleftarrow overleftrightarrow underrightarrow underleftarrow
     underleftrightarrow overparen underparen widehat widetilde hat bar vec dot ddot dddot tilde acute grave breve check
     mathring boxed mathbb mathbf mathrm mathit mathcal mathfrak mathscr mathsf mathtt mathnormal pmod phantom hphantom
     vphantom`,
    { name: structure, takes: ['slot'] },
  ),
  ...rows('wideparen overarc', { name: structure, takes: ['slot'], drawn: '\\overparen' }),
  ...rows('boldsymbol bm pmb', { name: structure, takes: ['slot'], drawn: '\\symbf' }),
  ...rows('overbrace underbrace', { name: structure, takes: ['slot', 'limits'] }),
  ...rows('binom dbinom tbinom overset underset stackrel', { name: structure, takes: ['slot', 'slot'] }),
  ...rows('xrightarrow xleftarrow xlongequal', { name: structure, takes: ['optional', 'slot'] }),
  ...rows('text textrm textbf textit textsf texttt textup textnormal mbox hbox', { name: structure, takes: ['text'] }),
])

/** Commands that rule the rest of their group, read as the command with a slot that does the same. */
export const switches: Readonly<Record<string, string>> = {
  '\\rm': '\\mathrm',
  '\\bf': '\\mathbf',
  '\\it': '\\mathit',
  '\\cal': '\\mathcal',
  '\\sf': '\\mathsf',
  '\\tt': '\\mathtt',
}

/** Commands between their two slots, read as the command before them. */
export const infixes: Readonly<Record<string, string>> = {
  '\\over': '\\frac',
  '\\choose': '\\binom',
}

export interface EnvironmentRow {
  /** Stands between the name and the cells, as in `\begin{array}{lcr}`. */
  takes?: 'columns' | 'count'
  /** What the typesetter draws around the cells. */
  drawn: readonly [open: string, close: string]
  /** Each second column goes on from the one before it, so that a sign at its start stands between two things. */
  isContinued?: boolean
}

function drawnAs(name: string): EnvironmentRow['drawn'] {
  return [`\\begin{${name}}`, `\\end{${name}}`]
}

function environments(names: string, row: (name: string) => EnvironmentRow): [string, EnvironmentRow][] {
  return names.trim().split(/\s+/).map((name) => [name, row(name)])
}

export const environmentTable: ReadonlyMap<string, EnvironmentRow> = new Map([
  ...environments('matrix pmatrix bmatrix Bmatrix vmatrix Vmatrix smallmatrix cases', (name) => ({ drawn: drawnAs(name) })),
  ...environments('dcases', () => ({ drawn: drawnAs('cases') })),
  ...environments('rcases', () => ({ drawn: ['\\left.\\begin{array}{ll}', '\\end{array}\\right\\}'] })),
  ...environments('aligned align align* split eqnarray eqnarray*', () => ({ drawn: drawnAs('aligned'), isContinued: true })),
  ...environments('alignedat alignat alignat*', () => ({ takes: 'count', drawn: drawnAs('aligned'), isContinued: true })),
  ...environments('gathered gather gather* multline multline* equation equation*', () => ({ drawn: drawnAs('gathered') })),
  ...environments('array subarray', () => ({ takes: 'columns', drawn: drawnAs('array') })),
])
