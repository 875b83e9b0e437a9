/** One element as the host takes it; the fields keep this order. */
export interface ElementRecord {
  /** Atomic number, "1" to "118". */
  id: string
  /**
   * All five cell styles write the symbol, though in different places: the default and mass styles
   * at the right edge, the number style in the middle, the structure and configuration styles in
   * the corner.
   */
  symbol: string
  /** English name, and the key of the element's text in the catalogue. */
  name: string
  /**
   * Text and not a number, because it is drawn just as the table spells it: "16.00" would lose its
   * zeros as a number, and "[97]" with its brackets would not parse at all.
   */
  atomic_weight: string
  /**
   * Carries its unit, as in "53 pm" for hydrogen. It is an empty string, without the unit, from
   * francium (87) onwards, where the table has "-".
   */
  atomic_radius: string
  /**
   * The outer subshells run together without a separator, so copper's "3d10.4s1" becomes
   * "3d104s1". The borders between subshells can't be read back from this form; code that needs
   * them takes the split field below. Elements 113 to 118, which have no subshells in the table,
   * get "*" here.
   */
  electron_configuration: string
  /**
   * The same subshells in pieces: value is the shell number and letter, sup the electron count,
   * which is still text. The configuration cell raises each sup, and shrinks its font from 24 to
   * 16 when there are more than two pieces, as for gadolinium with 4f7, 5d1 and 6s2. The list is
   * empty for 113 to 118, and that cell then draws a "*" of its own.
   */
  new_electron_configuration: { value: string; sup: string }[]
  /**
   * Counts from the innermost shell outwards, joined by a comma and a space: "2, 8, 1" for sodium.
   * The structure cell splits at the comma, trims each count and derives the arc's radius from its
   * position, so the order matters: at scale 1 sodium's third shell gets radius 18 + 3 * 10 = 48.
   */
  electrons_shell: string
  /**
   * Goes to the host unchanged when isZhCN() holds; otherwise insertSelected overwrites it with
   * the translated name, and the field keeps its place in the order. The cells don't draw it, they
   * translate name instead. The last six elements have a "*" after the character, which is part of
   * the value.
   */
  chName: string
  /**
   * Common valences as one text, separated by commas, such as "+2,+4,-4" for carbon. Elements with
   * a single valence mostly have it without a sign, as in "1" for lithium. It is empty from
   * meitnerium (109) onwards.
   */
  valence: string
}

/**
 * Symbol, name, relative atomic mass, radius in pm, outer electrons, electrons per shell, Chinese name, common
 * valences; "-" stands for nothing. Masses have four significant figures, or are the mass number of an isotope where
 * there is no standard one (IUPAC 2022). Radii are calculated ones (Clementi, Raimondi and Reinhardt), which end with radon.
 */
const table = `
H  Hydrogen      1.008 53  1s1           1                  氢 +1,-1
He Helium        4.003 31  1s2           2                  氦 0
Li Lithium       6.941 167 2s1           2.1                锂 1
Be Beryllium     9.012 112 2s2           2.2                铍 2
B  Boron         10.81 87  2s2.2p1       2.3                硼 3
C  Carbon        12.01 67  2s2.2p2       2.4                碳 +2,+4,-4
N  Nitrogen      14.01 56  2s2.2p3       2.5                氮 -3,+1,+2,+3,+4,+5
O  Oxygen        16.00 48  2s2.2p4       2.6                氧 -2
F  Fluorine      19.00 42  2s2.2p5       2.7                氟 -1
Ne Neon          20.18 38  2s2.2p6       2.8                氖 0
Na Sodium        22.99 190 3s1           2.8.1              钠 1
Mg Magnesium     24.31 145 3s2           2.8.2              镁 2
Al Aluminum      26.98 118 3s2.3p1       2.8.3              铝 3
Si Silicon       28.09 111 3s2.3p2       2.8.4              硅 +4,-4
P  Phosphorus    30.97 98  3s2.3p3       2.8.5              磷 -3,+3,+5
S  Sulfur        32.06 88  3s2.3p4       2.8.6              硫 -2,+4,+6
Cl Chlorine      35.45 79  3s2.3p5       2.8.7              氯 -1,+1,+3,+4,+5,+7
Ar Argon         39.95 71  3s2.3p6       2.8.8              氩 0
K  Potassium     39.10 243 4s1           2.8.8.1            钾 1
Ca Calcium       40.08 194 4s2           2.8.8.2            钙 2
Sc Scandium      44.96 184 3d1.4s2       2.8.9.2            钪 3
Ti Titanium      47.87 176 3d2.4s2       2.8.10.2           钛 +2,+3,+4
V  Vanadium      50.94 171 3d3.4s2       2.8.11.2           钒 +2,+3,+4,+5
Cr Chromium      52.00 166 3d5.4s1       2.8.13.1           铬 +2,+3,+6
Mn Manganese     54.94 161 3d5.4s2       2.8.13.2           锰 +2,+3,+4,+6,+7
Fe Iron          55.85 156 3d6.4s2       2.8.14.2           铁 +2,+3
Co Cobalt        58.93 152 3d7.4s2       2.8.15.2           钴 +2,+3
Ni Nickel        58.69 149 3d8.4s2       2.8.16.2           镍 +2,+3
Cu Copper        63.55 145 3d10.4s1      2.8.18.1           铜 +1,+2
Zn Zinc          65.38 142 3d10.4s2      2.8.18.2           锌 2
Ga Gallium       69.72 136 4s2.4p1       2.8.18.3           镓 3
Ge Germanium     72.63 125 4s2.4p2       2.8.18.4           锗 +2,+4
As Arsenic       74.92 114 4s2.4p3       2.8.18.5           砷 -3,+3,+5
Se Selenium      78.97 103 4s2.4p4       2.8.18.6           硒 -2,+4,+6
Br Bromine       79.90 94  4s2.4p5       2.8.18.7           溴 -1,+1,+3,+5,+7
Kr Krypton       83.80 87  4s2.4p6       2.8.18.8           氪 2
Rb Rubidium      85.47 265 5s1           2.8.18.8.1         铷 1
Sr Strontium     87.62 219 5s2           2.8.18.8.2         锶 2
Y  Yttrium       88.91 212 4d1.5s2       2.8.18.9.2         钇 3
Zr Zirconium     91.22 206 4d2.5s2       2.8.18.10.2        锆 4
Nb Niobium       92.91 198 4d4.5s1       2.8.18.12.1        铌 +3,+5
Mo Molybdenum    95.95 190 4d5.5s1       2.8.18.13.1        钼 +4,+6
Tc Technetium    [97]  183 4d5.5s2       2.8.18.13.2        锝 +4,+7
Ru Ruthenium     101.1 178 4d7.5s1       2.8.18.15.1        钌 +3,+4,+8
Rh Rhodium       102.9 173 4d8.5s1       2.8.18.16.1        铑 3
Pd Palladium     106.4 169 4d10          2.8.18.18          钯 +2,+4
Ag Silver        107.9 165 4d10.5s1      2.8.18.18.1        银 1
Cd Cadmium       112.4 161 4d10.5s2      2.8.18.18.2        镉 2
In Indium        114.8 156 5s2.5p1       2.8.18.18.3        铟 3
Sn Tin           118.7 145 5s2.5p2       2.8.18.18.4        锡 +2,+4
Sb Antimony      121.8 133 5s2.5p3       2.8.18.18.5        锑 -3,+3,+5
Te Tellurium     127.6 123 5s2.5p4       2.8.18.18.6        碲 -2,+4,+6
I  Iodine        126.9 115 5s2.5p5       2.8.18.18.7        碘 -1,+1,+3,+5,+7
Xe Xenon         131.3 108 5s2.5p6       2.8.18.18.8        氙 +2,+4,+6,+8
Cs Cesium        132.9 298 6s1           2.8.18.18.8.1      铯 1
Ba Barium        137.3 253 6s2           2.8.18.18.8.2      钡 2
La Lanthanum     138.9 226 5d1.6s2       2.8.18.18.9.2      镧 3
Ce Cerium        140.1 210 4f1.5d1.6s2   2.8.18.19.9.2      铈 +3,+4
Pr Praseodymium  140.9 247 4f3.6s2       2.8.18.21.8.2      镨 +3,+4
Nd Neodymium     144.2 206 4f4.6s2       2.8.18.22.8.2      钕 3
Pm Promethium    [145] 205 4f5.6s2       2.8.18.23.8.2      钷 3
Sm Samarium      150.4 238 4f6.6s2       2.8.18.24.8.2      钐 +2,+3
Eu Europium      152.0 231 4f7.6s2       2.8.18.25.8.2      铕 +2,+3
Gd Gadolinium    157.3 233 4f7.5d1.6s2   2.8.18.25.9.2      钆 3
Tb Terbium       158.9 225 4f9.6s2       2.8.18.27.8.2      铽 +3,+4
Dy Dysprosium    162.5 228 4f10.6s2      2.8.18.28.8.2      镝 3
Ho Holmium       164.9 226 4f11.6s2      2.8.18.29.8.2      钬 3
Er Erbium        167.3 226 4f12.6s2      2.8.18.30.8.2      铒 3
Tm Thulium       168.9 222 4f13.6s2      2.8.18.31.8.2      铥 3
Yb Ytterbium     173.0 222 4f14.6s2      2.8.18.32.8.2      镱 +2,+3
Lu Lutetium      175.0 217 4f14.5d1.6s2  2.8.18.32.9.2      镥 3
Hf Hafnium       178.5 208 5d2.6s2       2.8.18.32.10.2     铪 4
Ta Tantalum      180.9 200 5d3.6s2       2.8.18.32.11.2     钽 5
W  Tungsten      183.8 193 5d4.6s2       2.8.18.32.12.2     钨 +4,+6
Re Rhenium       186.2 188 5d5.6s2       2.8.18.32.13.2     铼 +4,+7
Os Osmium        190.2 185 5d6.6s2       2.8.18.32.14.2     锇 +4,+8
Ir Iridium       192.2 180 5d7.6s2       2.8.18.32.15.2     铱 +3,+4
Pt Platinum      195.1 177 5d9.6s1       2.8.18.32.17.1     铂 +2,+4
Au Gold          197.0 174 5d10.6s1      2.8.18.32.18.1     金 +1,+3
Hg Mercury       200.6 171 5d10.6s2      2.8.18.32.18.2     汞 +1,+2
Tl Thallium      204.4 156 6s2.6p1       2.8.18.32.18.3     铊 +1,+3
Pb Lead          207.2 154 6s2.6p2       2.8.18.32.18.4     铅 +2,+4
Bi Bismuth       209.0 143 6s2.6p3       2.8.18.32.18.5     铋 +3,+5
Po Polonium      [209] 135 6s2.6p4       2.8.18.32.18.6     钋 -2,+6
At Astatine      [210] 127 6s2.6p5       2.8.18.32.18.7     砹 -1,+1
Rn Radon         [222] 120 6s2.6p6       2.8.18.32.18.8     氡 2
Fr Francium      [223] -   7s1           2.8.18.32.18.8.1   钫 1
Ra Radium        [226] -   7s2           2.8.18.32.18.8.2   镭 2
Ac Actinium      [227] -   6d1.7s2       2.8.18.32.18.9.2   锕 3
Th Thorium       232.0 -   6d2.7s2       2.8.18.32.18.10.2  钍 4
Pa Protactinium  231.0 -   5f2.6d1.7s2   2.8.18.32.20.9.2   镤 +4,+5
U  Uranium       238.0 -   5f3.6d1.7s2   2.8.18.32.21.9.2   铀 +3,+4,+5,+6
Np Neptunium     [237] -   5f4.6d1.7s2   2.8.18.32.22.9.2   镎 +3,+4,+5,+6
Pu Plutonium     [244] -   5f6.7s2       2.8.18.32.24.8.2   钚 +3,+4,+5,+6
Am Americium     [243] -   5f7.7s2       2.8.18.32.25.8.2   镅 +3,+4,+5,+6
Cm Curium        [247] -   5f7.6d1.7s2   2.8.18.32.25.9.2   锔 3
Bk Berkelium     [247] -   5f9.7s2       2.8.18.32.27.8.2   锫 +3,+4
Cf Californium   [251] -   5f10.7s2      2.8.18.32.28.8.2   锎 3
Es Einsteinium   [252] -   5f11.7s2      2.8.18.32.29.8.2   锿 3
Fm Fermium       [257] -   5f12.7s2      2.8.18.32.30.8.2   镄 3
Md Mendelevium   [258] -   5f13.7s2      2.8.18.32.31.8.2   钔 +2,+3
No Nobelium      [259] -   5f14.7s2      2.8.18.32.32.8.2   锘 +2,+3
Lr Lawrencium    [262] -   5f14.6d1.7s2  2.8.18.32.32.9.2   铹 3
Rf Rutherfordium [267] -   6d2.7s2       2.8.18.32.32.10.2  𬬻 4
Db Dubnium       [268] -   6d3.7s2       2.8.18.32.32.11.2  𬭊 5
Sg Seaborgium    [269] -   6d4.7s2       2.8.18.32.32.12.2  𬭳 6
Bh Bohrium       [270] -   6d5.7s2       2.8.18.32.32.13.2  𬭛 7
Hs Hassium       [269] -   6d6.7s2       2.8.18.32.32.14.2  𬭶 8
Mt Meitnerium    [277] -   6d7.7s2       2.8.18.32.32.15.2  鿏 -
Ds Darmstadtium  [281] -   6d8.7s2       2.8.18.32.32.16.2  𫟼 -
Rg Roentgenium   [282] -   6d9.7s2       2.8.18.32.32.17.2  𬬭 -
Cn Copernicium   [285] -   6d10.7s2      2.8.18.32.32.18.2  鿔 -
Nh Nihonium      [286] -   -             2.8.18.32.32.18.3  鿭* -
Fl Flerovium     [290] -   -             2.8.18.32.32.18.4  𫓧* -
Mc Moscovium     [290] -   -             2.8.18.32.32.18.5  镆* -
Lv Livermorium   [293] -   -             2.8.18.32.32.18.6  𫟷* -
Ts Tennessine    [294] -   -             2.8.18.32.32.18.7  鿬* -
Og Oganesson     [294] -   -             2.8.18.32.32.18.8  鿫* -
`

/** All 118 elements by atomic number. */
export const allElements: ElementRecord[] = table.trim().split('\n').map(readElement)

/**
 * Turns one line of the table into a record. The atomic number isn't written in the row but comes
 * from its position: index 5 gives carbon the id "6". Adding, dropping or swapping a row therefore
 * renumbers elements, and drawCell, which looks up allElements[Number(id) - 1], would draw the
 * wrong ones. The caller trims the table first, since the line break after the opening backtick
 * would otherwise count as element 1. Being a function declaration, it is hoisted and can be
 * called above while the module loads.
 */
function readElement(row: string, index: number): ElementRecord {
  // Any run of spaces separates two columns, so the padding is free, but no column may contain a
  // space or be left out: the later ones would move one place to the left. That is why "-" holds
  // the place of a missing value. Only a column that is exactly "-" becomes empty; a valence such
  // as "-1" stays. The cast to eight strings is not checked at run time, so a row that is too
  // short would yield undefined fields, which JSON.stringify drops from the record.
  const [symbol, name, mass, radius, subshells, shells, chName, valence] = row.split(/ +/)
    .map((text) => (text === '-' ? '' : text)) as [string, string, string, string, string, string, string, string]
  // The order of these properties is the order in the JSON for the host. Empty columns need care:
  // the radius gets its unit only if there is one, and empty subshells must skip the split,
  // because ''.split('.') gives one empty piece instead of none. Two characters are enough for
  // value since shell numbers have one digit: "3d10" is cut into "3d" and "10".
  return {
    id: String(index + 1),
    symbol,
    name,
    atomic_weight: mass,
    atomic_radius: radius && `${radius} pm`,
    electron_configuration: subshells.replaceAll('.', '') || '*',
    new_electron_configuration: subshells ? subshells.split('.').map((text) => ({ value: text.slice(0, 2), sup: text.slice(2) })) : [],
    electrons_shell: shells.replaceAll('.', ', '),
    chName,
    valence,
  }
}
