/** Formulas of the palette: each type shows its own formula for good, whatever a stored drawing says. */
export interface Formula {
  type: string
  /** Its text in the catalogue's `comps`. */
  name: string
  /** Letters and the small number behind them, once or twice. */
  parts: [letters: string, count: string][]
  width: number
}

/** `H 2` is a part; a type is named after its formula, molecules of two atoms after their element. */
function read(rows: string): Formula[] {
  return rows.trim().split('\n').map((row) => {
    const [type, name, width, ...letters] = row.trim().split(/\s+/)
    return { type: `${type!}TextComp`, name: name!, width: Number(width), parts: letters.map(readPart) }
  })
}

function readPart(part: string): Formula['parts'][number] {
  const [, letters = '', count = ''] = /^([A-Za-z]+)(\d?)$/.exec(part)!
  return [letters, count]
}

export const elementarySubstances = read(`
  H  hydrogen   20 H2
  N  nitrogen   20 N2
  O  oxygen     20 O2
  Cl chlorine   22 Cl2
  He helium     20 He
  C  carbon     12 C
  Na sodium     20 Na
  Mg magnesium  22 Mg
  Al aluminum   20 Al
  Si silicon    20 Si
  P  phosphorus 12 P
  S  sulfur     12 S
  Ar bleak      20 Ar
  K  potassium  12 K
  Ca calcium    20 Ca
  Zn zinc       20 Zn
  Fe iron       20 Fe
  Cu copper     20 Cu
  Hg mercury    20 Hg
  Ag silver     20 Ag`)

export const nonMetallicOxides = read(`
  H2O  water               30 H2 O
  CO2  carbonDioxide       30 C O2
  CO   carbonicOxide       28 C O
  P2O5 phosphorusPentoxide 36 P2 O5
  SO2  sulfurDioxide       30 S O2
  SO3  sulphurTrioxide     30 S O3
  H2O2 hydrogenPeroxide    37 H2 O2
  NO2  nitrogenDioxide     30 N O2`)

export const metallicOxides = read(`
  Fe2O3 ironOxide        46 Fe2 O3
  Fe3O4 ferroferricOxide 46 Fe3 O4
  Al2O3 aluminiumOxide   46 Al2 O3
  CuO   copperOxide      34 Cu O
  CaO   calciumOxide     34 Ca O
  MnO2  manganeseDioxide 44 Mn O2
  MgO   magnesiumOxide   34 Mg O`)

/** A formula as SVG text around a point; `rise` lifts the small numbers. */
export function drawFormula(parts: Formula['parts'], { x = 0, y = 0, size = 16, rise = false } = {}): string {
  const shift = (rise ? -0.45 : 0.25) * size
  let shifted = 0
  const spans = parts.map(([letters, count]) => {
    const word = `<tspan dy="${-shifted}">${letters}</tspan>`
    shifted = count ? shift : 0
    return count ? `${word}<tspan dy="${shift}" font-size="${0.75 * size}">${count}</tspan>` : word
  })
  return `<text x="${x}" y="${y + 0.35 * size}" font-size="${size}" fill="#444444" stroke="none" text-anchor="middle">${spans.join('')}</text>`
}
