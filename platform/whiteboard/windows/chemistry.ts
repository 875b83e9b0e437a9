/*
 * One button for the chemical formulas, with no page function for inserting.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Chemical formulas', app: 'webtool', route: '#/chemicalFormula', width: 1280, height: 720 },
] satisfies AppWindow[]
