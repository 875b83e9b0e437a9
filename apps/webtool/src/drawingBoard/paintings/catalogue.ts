/**
 * Lists the colouring pictures and the categories they are chosen by. A compact table, keyed by
 * the names of this enum, is flattened into numbered records, and each record and category carries
 * the enum's value to link the two. The values follow the order of the members, so animal is 0 and
 * a plain truth test would miss it. The table's type demands a list for each member, but nothing
 * demands an entry in the categories.
 */
export enum PaintingType {
  animal,
  plant,
  character,
  fruit,
  vegetable,
  traffic,
}

/** One picture to colour in. */
export interface PaintingRecord {
  /**
   * Place in the whole catalogue, counted from 1 across all lists.
   */
  id: number
  paintingType: PaintingType
  /** Name of its drawing, as a symbol of the sprite and as a file. */
  iconName: string
  /**
   * The name of the drawing stands in where the table gives no title, as with 'character1'.
   */
  title: string
  /** Size in pixels at which the board shows it. */
  width: number
  /**
   * Together with the width an upper limit: placePainting makes a picture smaller on a low sheet,
   * never larger.
   */
  height: number
}

/** Drawing, size and, where it has one, a name, in the order of the lists. */
const pictures: Record<keyof typeof PaintingType, [name: string, size: string, title?: string][]> = {
  animal: [
    ['animal1', '542×560', '猴子'], ['animal2', '640×383', '鳄鱼'], ['animal3', '640×397', '犀牛'],
    ['animal4', '415×672', '鸵鸟'], ['animal5', '640×409', '河马'], ['animal6', '640×484', '大象'],
    ['animal7', '379×543', '狮子'], ['animal8', '472×657', '长颈鹿'], ['animal9', '779×364', '三角恐龙'],
    ['animal10', '640×488', '狗'], ['animal11', '640×431', '猫'], ['animal12', '512×560', '鸭子'],
  ],
  plant: [
    ['plant1', '254×560', '仙人掌'], ['plant2', '560×551', '树'], ['plant3', '350×560', '花'],
    ['plant5', '560×400', '野草'], ['plant6', '332×560', '向日葵'], ['plant4', '560×528', '幸运草'],
    ['plant7', '560×350', '荷花'], ['plant8', '550×560', '蘑菇'], ['plant9', '518×560', '树桩蘑菇'],
    ['plant10', '560×450', '树叶'], ['plant11', '519×560', '百合'], ['plant12', '337×560', '郁金香'],
  ],
  character: [
    ['character1', '405×560'], ['character2', '334×560'], ['character3', '429×560'], ['character4', '398×560'],
    ['character5', '536×560'], ['character6', '379×560'], ['character7', '560×353'], ['character8', '305×560'],
    ['character9', '441×560'], ['character10', '539×560'], ['character11', '405×560'], ['character12', '277×560'],
  ],
  fruit: [
    ['fruit1', '480×264'], ['fruit2', '218×480'], ['fruit3', '472×480'], ['fruit4', '286×480'],
    ['fruit5', '404×480'], ['fruit6', '429×480'], ['fruit7', '345×480'], ['fruit8', '480×290'],
    ['fruit9', '347×480'], ['fruit10', '477×480'], ['fruit11', '480×382'], ['fruit12', '480×463'],
  ],
  vegetable: [
    ['vegetable1', '296×480'], ['vegetable2', '458×480'], ['vegetable3', '480×301'], ['vegetable4', '480×418'],
    ['vegetable5', '451×480'], ['vegetable6', '428×480'], ['vegetable7', '324×480'], ['vegetable8', '140×480'],
    ['vegetable9', '377×480'], ['vegetable10', '480×463'], ['vegetable11', '426×480'], ['vegetable12', '480×225'],
  ],
  traffic: [
    ['traffic1', '412×640'], ['traffic2', '640×426'], ['traffic3', '640×393'], ['traffic4', '640×386'],
    ['traffic5', '640×315'], ['traffic6', '640×282'], ['traffic7', '640×454'], ['traffic8', '634×640'],
    ['traffic9', '640×353'], ['traffic10', '552×560'], ['traffic11', '640×363'], ['traffic12', '694×560'],
  ],
}

/**
 * Entries come in the order in which the table is written, so moving a list or a picture changes
 * the ids of those after it. Append to the last list to keep the existing ones.
 */
export const paintings: PaintingRecord[] = Object.entries(pictures)
  .flatMap(([type, list]) => list.map((picture) => [type as keyof typeof PaintingType, ...picture] as const))
  .map(([type, iconName, size, title = iconName], index) => {
    // The separator is the multiplication sign, not the letter x: '415×672' becomes 415 and 672.
    // With another sign the height would be undefined.
    const [width, height] = size.split('×').map(Number) as [number, number]
    // The index runs on over the lists: 'plant4' is sixth after the 12 animals, so its index is 17
    // and its id 18.
    return { id: index + 1, paintingType: PaintingType[type], iconName, title, width, height }
  })

/**
 * The ids are separate from the enum's values and have a gap: traffic has id 7 but the value 5.
 * Match pictures by paintingType, not by id.
 */
export const categories = [
  { id: 1, paintingType: PaintingType.animal, label: '动物' },
  { id: 2, paintingType: PaintingType.plant, label: '植物' },
  { id: 3, paintingType: PaintingType.character, label: '人物' },
  { id: 4, paintingType: PaintingType.fruit, label: '水果' },
  { id: 5, paintingType: PaintingType.vegetable, label: '蔬菜' },
  { id: 7, paintingType: PaintingType.traffic, label: '交通' },
]
