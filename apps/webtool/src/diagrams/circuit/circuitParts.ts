/*
 * Describes the electrical parts as plain data: the type under which each is stored, the places
 * where wires attach, and SVG markup for its box. Fragments that several parts share come first,
 * and the entries of `circuitParts` join them as strings, so their coordinates must agree: leads
 * have to end where a body or a circle begins. `circuitElements.ts` makes a model and a view of
 * each entry, and `circuitTool.ts` makes a palette entry of the same data, so both show the same
 * drawing.
 */
import type { Point } from '../graphData'

/** Where wires attach, as a place on the part's box. */
export type AnchorType = 'left' | 'right' | 'top' | 'bottom' | 'right-top' | 'right-bottom'

export interface CircuitPart {
  /**
   * Drawings store this string and the canvas registers the part under it, so a new value here
   * cuts stored drawings off from their part.
   */
  type: string
  /** Its text in the catalogue's `coms`. */
  name: string
  /**
   * An anchor's id is its place followed by the node's id, so a place may occur only once in a
   * part.
   */
  anchors: AnchorType[]
  /** From the part's centre to that of a new label; 2 pixels above the bottom edge when missing. */
  label?: Point
  /**
   * Takes the place of the size in the canvas's own text style; when missing, that size stays.
   */
  fontSize?: number
  /** Whether stored styles change its label. */
  hasOwnStyle?: boolean
  /** What lies within the box of 64 × 64 pixels. */
  drawing: string
}

/**
 * Many parts share these two arrays, so they must not be changed in place.
 */
const sides: AnchorType[] = ['left', 'right']
const ends: AnchorType[] = ['top', 'bottom']
const besideIt = { x: 30, y: 30 }

/**
 * The gap from 17 to 47 is the width of `body`, and also of a circle with radius 15 around x = 32.
 */
const leads = '<path d="M0 32H17M47 32H64"/>'
/**
 * These run 1 pixel past the outlines at 17 and 47, which is the inner edge of a stroke 2 pixels
 * wide, so the joint is closed and nothing sticks out inside.
 */
const uprightLeads = '<path d="M32 0V18M32 46V64"/>'
const body = '<rect x="17" y="25" width="30" height="14" rx="2"/>'
/**
 * It starts at the top anchor, and its tip at y = 24 meets the upper edge of the stroke around
 * `body`, whose outline lies at 25.
 */
const slider = '<path d="M32 0V22"/><path stroke-linecap="round" stroke-linejoin="round" d="M28 20 32 24 36 20"/>'
/**
 * One line runs from anchor to anchor behind the triangle, and shows through it because the view's
 * group has no fill.
 */
const diode = '<path d="M0 32H64"/><path stroke-linejoin="round" d="M22 22 42 31.9993235 22 42Z"/><path stroke-linecap="round" d="M42 22V42"/>'
const bulb = '<circle cx="32" cy="32" r="15"/><path d="M23 20 42 42M22 43 42 20"/>'

/**
 * `baseline` is where the letters stand, not their middle, so it lies below the circle's centre at
 * 32 by an amount that depends on the size: 8 or 8.5 pixels at size 22, but 6 at size 16. The text
 * sets its own fill and stroke because it would otherwise inherit those of the group around it,
 * which has no fill and a grey stroke.
 */
function meter(letters: string, baseline: number, weight: number, size: number): string {
  return `<circle cx="32" cy="32" r="15"/><text x="32" y="${baseline}" font-family="Arial, Helvetica, sans-serif" font-size="${size}" font-weight="${weight}" text-anchor="middle" fill="#000" stroke="none">${letters}</text>`
}

const voltmeter = meter('V', 40.5, 400, 22)
const ammeter = meter('A', 40, 400, 22)
const motor = meter('M', 40.5, 400, 22)
/**
 * Two letters need the smaller size: at 22 they would be wider than the circle, which measures 30
 * pixels across.
 */
const milliammeter = meter('mA', 38, 700, 16)
const microammeter = meter('μA', 38, 700, 16)
const galvanometer = meter('G', 40, 700, 22)

/** In the order of the palette. */
export const circuitParts: CircuitPart[] = [
  {
    type: 'PowerSupply',
    name: 'power',
    anchors: sides,
    drawing: '<path d="M0 32H27M37 32H64"/><path stroke-linecap="round" d="M27 22.8769531V40.8769531M37 17V47"/>',
  },
  {
    type: 'DoublePowerSupply',
    name: 'powerTwo',
    anchors: sides,
    drawing: '<path d="M0 32.1230469 19 32M45 32.1230469 64 32"/><path stroke-linecap="round" d="M19 23V41M28 17V47M37 23V41M46 17V47"/>',
  },
  {
    type: 'Switch',
    name: 'switch',
    anchors: sides,
    drawing: '<path d="M0 32H13M48 32H64"/><circle cx="16" cy="32" r="3" fill="#fff"/><path d="M19 30 40 18"/>',
  },
  {
    type: 'DoubleSwitch',
    name: 'biswitch',
    anchors: ['left', 'right-top', 'right-bottom'],
    drawing: '<path d="M0 32H13"/><circle cx="16" cy="32.1" r="3" fill="#fff"/><path stroke-linecap="round" d="M19 32H47"/><path d="M48 0H64M48 64H64"/>',
  },
  { type: 'DengPao', name: 'lampBulb', anchors: sides, fontSize: 16, drawing: leads + bulb },
  { type: 'ShuXiangDengPao', name: 'VLampBulb', anchors: ends, label: besideIt, drawing: uprightLeads + bulb },
  { type: 'DianYaBiao', name: 'voltmeter', anchors: sides, drawing: leads + voltmeter },
  { type: 'ShuXiangDianYaBiao', name: 'VVoltmeter', anchors: ends, label: besideIt, drawing: uprightLeads + voltmeter },
  { type: 'DianLiuBiao', name: 'Ammeter', anchors: sides, drawing: leads + ammeter },
  // Its leads reach beyond the box.
  { type: 'ShuXiangDianLiuBiao', name: 'VerticalAmmeter', anchors: ends, label: besideIt, drawing: `<path d="M32 -5V18M32 46V67"/>${ammeter}` },
  { type: 'DianDongJi', name: 'electricMotor', anchors: sides, drawing: leads + motor },
  { type: 'ShuXiangDianDongJi', name: 'VerticalElectricMotor', anchors: ends, label: besideIt, drawing: uprightLeads + motor },
  { type: 'haoanbiao', name: 'milliammeter', anchors: sides, drawing: leads + milliammeter },
  { type: 'ShuXianghaoanbiao', name: 'VerticalMilliammeter', anchors: ends, label: besideIt, drawing: uprightLeads + milliammeter },
  { type: 'weianbiao', name: 'microAmmeter', anchors: sides, drawing: leads + microammeter },
  { type: 'ShuXiangWeianbiao', name: 'VerticalMicroAmmeter', anchors: ends, label: besideIt, drawing: uprightLeads + microammeter },
  { type: 'lingmindianliuji', name: 'sensitiveResistanceMeter', anchors: sides, drawing: leads + galvanometer },
  { type: 'ShuXianglingmindianliuji', name: 'VSensitiveResistanceMeter', anchors: ends, label: besideIt, drawing: uprightLeads + galvanometer },
  { type: 'dianzu', name: 'resistance', anchors: sides, fontSize: 16, drawing: leads + body },
  {
    type: 'ShuXiangdianzu',
    name: 'verticalResistance',
    anchors: ends,
    label: besideIt,
    hasOwnStyle: true,
    drawing: `${uprightLeads}<rect x="25" y="17" width="14" height="30" rx="2"/>`,
  },
  { type: 'huadongbianzuqi', name: 'slideRheostat', anchors: ['left', 'top'], drawing: `<path d="M0 32H17"/>${body}${slider}` },
  { type: 'huadongbianzuqi2', name: 'slideRheostatTwo', anchors: ['right', 'top'], drawing: `<path d="M47 32H64"/>${body}${slider}` },
  { type: 'huadongbianzuqi3', name: 'slideRheostatThree', anchors: ['right', 'left', 'top'], drawing: leads + body + slider },
  {
    type: 'dianzuxiang',
    name: 'resistanceBox',
    anchors: sides,
    fontSize: 16,
    drawing: `${leads}${body}<path stroke-linecap="round" stroke-linejoin="round" d="M41 17H46V22"/><path d="M46 17 17.008622 45.991378"/>`,
  },
  {
    type: 'dianling',
    name: 'bell',
    anchors: ['right', 'left'],
    label: { x: 0, y: 15 },
    hasOwnStyle: true,
    drawing: '<path stroke-linecap="round" d="M32 10C40.2842712 10 47 16.71572875 47 25H17C17 16.71572875 23.7157288 10 32 10Z"/><path d="M0 32H25V25"/><path stroke-linecap="round" stroke-linejoin="round" d="M40 25V32H64"/>',
  },
  { type: 'erjiguan', name: 'diode', anchors: ['right', 'left'], hasOwnStyle: true, drawing: diode },
  {
    type: 'faguangerjiguan',
    name: 'LED',
    anchors: ['right', 'left'],
    hasOwnStyle: true,
    drawing: `${diode}<path stroke-linecap="round" stroke-linejoin="round" d="M28 14H23V19M37 14H32V19M23 14 29.5 20.5M32 14 38.5 20.5"/>`,
  },
  { type: 'DianRong', name: 'electricCapacity', anchors: sides, drawing: '<path d="M0 32H27M37 32H64M27 17V47M37 17V47"/>' },
  {
    type: 'TianXian',
    name: 'antenna',
    anchors: ['bottom'],
    label: besideIt,
    drawing: '<path d="M32 64V36"/><path stroke-linecap="round" d="M32 36V6.34105969M32 28 20 6.34105969M32 28 44 6.34105969"/>',
  },
  { type: 'JieDi', name: 'grounding', anchors: ['top'], drawing: '<path d="M32 0V27M17.134033 27H47M22.134033 34H42M27.134033 41H37"/>' },
]
