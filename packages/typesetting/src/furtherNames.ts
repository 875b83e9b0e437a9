/*
 * Adds command and environment names to the TeX parser by mapping each one to a macro or to the
 * table builder of the base package. Importing the module is enough, as its last line registers
 * the configuration under the name that the typesetter lists among its packages.
 */
import BaseMethods from '@mathjax/src/js/input/tex/base/BaseMethods.js'
import { Configuration } from '@mathjax/src/js/input/tex/Configuration.js'
import ParseMethods from '@mathjax/src/js/input/tex/ParseMethods.js'
import { CommandMap, EnvironmentMap } from '@mathjax/src/js/input/tex/TokenMap.js'
import type { ParseMethod } from '@mathjax/src/js/input/tex/Types.js'

const { Macro, Array: table } = BaseMethods

/** What formulas from textbooks and other editors call things that the typesetter can draw. */
const commands = new CommandMap('furtherNames', {
  wideparen: [Macro!, '\\overparen{#1}', 1],
  overarc: [Macro!, '\\overparen{#1}', 1],
  boldsymbol: [Macro!, '\\symbf{#1}', 1],
  bm: [Macro!, '\\symbf{#1}', 1],
  degree: [Macro!, '\\mathord{°}'],
  celsius: [Macro!, '\\text{℃}'],
  parallelogram: [Macro!, '\\mathord{▱}'],
  Rt: [Macro!, '\\mathrm{Rt}'],
  // Drawings are black, and are coloured whole.
  color: [Macro!, '', 1],
})
/**
 * The two values after `null` are the delimiters, and a dot leaves its side empty: dcases has its
 * brace on the left, rcases on the right.
 */
const environments = new EnvironmentMap('furtherEnvironments', ParseMethods.environment as ParseMethod, {
  dcases: [table!, null, '\\{', '.', 'll', null, '.2em', 'D'],
  rcases: [table!, null, '.', '\\}', 'll', null, '.2em', 'T'],
})
Configuration.create('furtherNames', { handler: { macro: [commands.name], environment: [environments.name] } })
