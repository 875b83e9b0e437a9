/** The symbols that the typesetter draws. Any other command stays in the source and is shown by its name. */

const commands = (names: string) => names.trim().split(/\s+/).map((name) => `\\${name}`)

/**
 * Line ends count as blanks here, so a name may stand on any line. Each must be a command without
 * an argument, since it is handed to the typesetter as it stands. Case matters: \Gamma has an
 * entry, \Alpha has none and is shown by its name.
 */
const letters = `
  alpha beta gamma delta epsilon zeta eta theta iota kappa lambda mu nu xi omicron pi rho sigma tau upsilon phi chi
  psi omega varepsilon vartheta varpi varrho varsigma varphi varkappa digamma
  Gamma Delta Theta Lambda Xi Pi Sigma Upsilon Phi Psi Omega
  aleph beth hbar hslash imath jmath ell wp Re Im partial nabla prime backprime complement mho eth`

/**
 * Which list a name stands in does not change how it is drawn, as all lists end in one set.
 */
const operators = `
  pm mp times div cdot ast star circ bullet bigcirc setminus smallsetminus cap cup Cap Cup sqcap sqcup uplus amalg
  wedge land vee lor barwedge veebar neg lnot oplus ominus otimes oslash odot boxplus boxminus boxtimes boxdot
  circledast circledcirc circleddash dotplus divideontimes ltimes rtimes dagger ddagger wr diamond centerdot surd
  triangleleft triangleright bigtriangleup bigtriangledown intercal bmod`

/**
 * Only negations with a name of their own belong here. \not and the relation after it arrive as
 * one symbol with a blank inside, which typesetSymbol lets through in a separate branch.
 */
const relations = `
  leq le geq ge lt gt ll gg lll ggg leqq geqq leqslant geqslant lesssim gtrsim lessgtr gtrless lesseqgtr gtreqless
  neq ne equiv approx approxeq sim simeq cong doteq doteqdot triangleq circeq eqcirc asymp propto varpropto prec succ
  preceq succeq preccurlyeq succcurlyeq subset supset subseteq supseteq subseteqq supseteqq subsetneq supsetneq
  subsetneqq supsetneqq Subset Supset sqsubset sqsupset sqsubseteq sqsupseteq in ni owns notin mid parallel perp
  vdash dashv models vDash Vdash bowtie Join smile frown between because therefore backsim bumpeq Bumpeq
  nless ngtr nleq ngeq nleqslant ngeqslant lneq gneq lneqq gneqq nsim ncong nmid nparallel nprec nsucc nsubseteq
  nsupseteq nvdash nvDash vartriangleleft vartriangleright trianglelefteq trianglerighteq`

/**
 * The set compares spellings, so both names of one arrow are needed, such as \to and \rightarrow.
 */
const arrows = `
  leftarrow gets rightarrow to leftrightarrow Leftarrow Rightarrow Leftrightarrow longleftarrow longrightarrow
  longleftrightarrow Longleftarrow Longrightarrow Longleftrightarrow iff implies impliedby mapsto longmapsto
  uparrow downarrow updownarrow Uparrow Downarrow Updownarrow nearrow searrow nwarrow swarrow hookleftarrow
  hookrightarrow leftharpoonup leftharpoondown rightharpoonup rightharpoondown rightleftharpoons leftrightharpoons
  leftleftarrows rightrightarrows leftrightarrows rightleftarrows upuparrows downdownarrows curvearrowleft
  curvearrowright circlearrowleft circlearrowright leadsto rightsquigarrow dashleftarrow dashrightarrow
  twoheadleftarrow twoheadrightarrow nleftarrow nrightarrow nLeftarrow nRightarrow nleftrightarrow nLeftrightarrow`

/**
 * Delimiters such as \langle are repeated here because they may also stand alone, without \left or
 * \big. \hspace is absent because it carries a length, which typesetSymbol checks with a pattern.
 */
const signs = `
  infty emptyset varnothing angle measuredangle sphericalangle triangle vartriangle triangledown blacktriangle
  square Box blacksquare lozenge Diamond blacklozenge bigstar top bot forall exists nexists flat natural sharp
  clubsuit diamondsuit heartsuit spadesuit S yen checkmark circledR backslash
  ldots cdots vdots ddots iddots dots dotsc dotsb dotsm dotsi dotso ldotp cdotp colon quad qquad enspace thinspace
  vert Vert lvert rvert lVert rVert lbrace rbrace lbrack rbrack langle rangle lfloor rfloor lceil rceil lgroup rgroup
  ulcorner urcorner llcorner lrcorner`

/**
 * Written out in full because the last entry is a backslash with a blank, which commands() would
 * lose when it splits. \^ and \~ are left out: drawnSymbols replaces them before this set is
 * asked.
 */
const punctuation = ['\\{', '\\}', '\\|', '\\%', '\\#', '\\$', '\\&', '\\_', '\\,', '\\:', '\\;', '\\!', '\\>', '\\ ']

/**
 * typesetSymbol asks this set only after drawnSymbols and plainTwin have found nothing. A name
 * added here reaches the typesetter unchanged, so the typesetter must know it.
 */
export const symbols: ReadonlySet<string> = new Set([
  ...commands(letters),
  ...commands(operators),
  ...commands(relations),
  ...commands(arrows),
  ...commands(signs),
  ...punctuation,
])

/** Symbols that the typesetter draws under another name. A command that only sets a style draws nothing. */
export const drawnSymbols: Readonly<Record<string, string>> = {
  '\\degree': '\\mathord{°}',
  '\\celsius': '\\text{℃}',
  '℃': '\\text{℃}',
  '℉': '\\text{℉}',
  // The sign alone would hang below the line.
  '\\surd': '\\sqrt{\\vphantom{b}}',
  '√': '\\sqrt{\\vphantom{b}}',
  '\\^': '\\text{^}',
  '\\~': '\\mathord{\\sim}',
  '~': '\\ ',
  '&': '\\&',
  '#': '\\#',
  $: '\\$',
  '%': '\\%',
  '\\displaystyle': '',
  '\\textstyle': '',
  '\\scriptstyle': '',
  '\\scriptscriptstyle': '',
  '{}': '',
}

/** Commands for the signs that would be syntax. */
const syntaxTwins: Readonly<Record<string, string>> = { '\\': '\\backslash', '{': '\\{', '}': '\\}', '^': '\\^', _: '\\_', '~': '\\~' }

/** A sign or digit as a Chinese input method types it, "＝" or "５", by the plain one that it is drawn as. */
export function plainTwin(symbol: string): string | undefined {
  // Takes exactly one character, so a sign with an accent attached has no twin. Plain ASCII lies
  // outside the range too, which ends the recursion in typesetSymbol after one twin.
  if (!/^[！-～]$/.test(symbol)) return undefined
  // Both ranges hold the same 94 characters in the same order, so the distance from the first one
  // carries over: "５" is 20 after "！", and 20 after "!" (33) is 53, the code of "5".
  const twin = String.fromCharCode(symbol.charCodeAt(0) - '！'.charCodeAt(0) + '!'.charCodeAt(0))
  // "｛" must give \{ because a bare brace would open a group. "％" gives a bare "%", which is
  // enough: typesetSymbol looks the twin up again and finds \% in drawnSymbols.
  return syntaxTwins[twin] ?? twin
}

/** What `\left`, `\right` and `\big` take. */
export const delimiters: ReadonlySet<string> = new Set([
  ...'()[]/|.<>',
  '\\{',
  '\\}',
  '\\|',
  ...commands(`vert Vert lvert rvert lVert rVert lbrace rbrace lbrack rbrack langle rangle lfloor rfloor lceil rceil
    lgroup rgroup lmoustache rmoustache ulcorner urcorner llcorner lrcorner backslash uparrow downarrow updownarrow
    Uparrow Downarrow Updownarrow`),
])

/** Commands that make one symbol together with the delimiter after them. */
export const delimiterSizes: ReadonlySet<string> = new Set(
  commands('big Big bigg Bigg bigl Bigl biggl Biggl bigr Bigr biggr Biggr bigm Bigm biggm Biggm middle'),
)
