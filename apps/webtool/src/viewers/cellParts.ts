/*
 * Holds the text, pictures and drawing positions for ten parts of an animal cell. Each entry joins
 * a close-up picture with the spots where that picture recurs in the whole drawing, and with a
 * line from the part's name to the part. All positions share one coordinate system, so places and
 * lines have to move together.
 */
import centrosome from './animalCell/centrosome.svg'
import cytoplasm from './animalCell/cytoplasm.svg'
import endoplasmicReticulum from './animalCell/endoplasmicReticulum.svg'
import golgi from './animalCell/golgi.svg'
import lysosome from './animalCell/lysosome.svg'
import membrane from './animalCell/membrane.svg'
import mitochondrion from './animalCell/mitochondrion.svg'
import nucleolus from './animalCell/nucleolus.svg'
import nucleus from './animalCell/nucleus.svg'
import ribosome from './animalCell/ribosome.svg'

/**
 * A place gives no height, because the pictures are four by three: a width of 420 means 315 high.
 * Where there are places, the line ends inside the first one. The golgi's box runs from 800 to
 * 1010 across and from 410 to 567.5 down, and its line ends at 966, 484.
 */
export interface CellPart {
  id: string
  name: string
  content: string
  /** A close look, four wide by three high. */
  imageUrl: string
  /** The same in the drawing of the whole cell: left, top and width. Membrane and cytoplasm are the cell itself. */
  places: [number, number, number][]
  /** Where its line begins at the name, and where it ends. */
  line: [number, number, number, number]
}

/**
 * Lines start at x 196 for names on the left and at 1064 for those on the right; on either side
 * the starting heights differ, which keeps the names apart. The nucleolus lies within the box of
 * the nucleus and comes after it in the list.
 */
export const cellParts: CellPart[] = [
  {
    id: 'membrane',
    name: '细胞膜',
    content: '包在细胞的最外面，主要由脂质和蛋白质组成。它像一道关卡，控制物质进出细胞。',
    imageUrl: membrane,
    places: [],
    line: [1064, 720, 898, 676],
  },
  {
    id: 'cytoplasm',
    name: '细胞质',
    content: '细胞膜以内、细胞核以外的部分，能够缓缓流动。各种细胞器分布在其中，许多化学反应在这里进行。',
    imageUrl: cytoplasm,
    places: [],
    line: [196, 520, 296, 508],
  },
  {
    id: 'nucleus',
    name: '细胞核',
    content: '细胞的控制中心，外面有带孔的核膜。里面的染色质含有DNA，储存着遗传信息。',
    imageUrl: nucleus,
    places: [[430, 225, 420]],
    line: [1064, 230, 744, 296],
  },
  {
    id: 'nucleolus',
    name: '核仁',
    content: '细胞核里的致密小体，外面没有膜。它与核糖体的形成有关。',
    imageUrl: nucleolus,
    places: [[606, 362, 130]],
    line: [1064, 350, 690, 408],
  },
  {
    id: 'mitochondrion',
    name: '线粒体',
    content: '细胞的“动力车间”，内膜向内折叠成嵴。它通过有氧呼吸分解有机物，为生命活动提供能量。',
    imageUrl: mitochondrion,
    places: [[390, 112, 176], [640, 574, 176], [318, 540, 150]],
    line: [196, 160, 440, 184],
  },
  {
    id: 'golgi',
    name: '高尔基体',
    content: '由扁平的囊和小泡组成。它对来自内质网的蛋白质进行加工、分类和包装，再送往目的地。',
    imageUrl: golgi,
    places: [[800, 410, 210]],
    line: [1064, 480, 966, 484],
  },
  {
    id: 'endoplasmicReticulum',
    name: '内质网',
    content: '由膜连接而成的网状结构，与核膜相连。它参与蛋白质的合成和加工，也合成脂质。',
    imageUrl: endoplasmicReticulum,
    places: [[262, 296, 234]],
    line: [196, 340, 288, 348],
  },
  {
    id: 'ribosome',
    name: '核糖体',
    content: '没有膜的小颗粒，有的游离在细胞质中，有的附着在内质网上。它是合成蛋白质的“机器”。',
    imageUrl: ribosome,
    places: [[486, 600, 44], [532, 630, 44], [566, 592, 44], [592, 650, 44], [590, 120, 44], [636, 150, 44], [880, 300, 44], [924, 336, 44], [300, 246, 44]],
    line: [196, 680, 500, 624],
  },
  {
    id: 'centrosome',
    name: '中心体',
    content: '由两个互相垂直的中心粒及其周围物质组成，外面没有膜。它与动物细胞的分裂有关。',
    imageUrl: centrosome,
    places: [[714, 128, 150]],
    line: [1064, 110, 834, 170],
  },
  {
    id: 'lysosome',
    name: '溶酶体',
    content: '细胞的“消化车间”，内含多种水解酶。它分解衰老、损伤的细胞器，也能消灭侵入细胞的病菌。',
    imageUrl: lysosome,
    places: [[816, 562, 112], [452, 470, 84]],
    line: [1064, 600, 906, 606],
  },
]
