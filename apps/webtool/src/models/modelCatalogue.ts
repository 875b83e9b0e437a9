/*
 * Builds the list of 3D models for a category from a compact table. A row keeps only what sets a
 * model apart; `modelCatalogue` derives the addresses of its model file, textures and preview from
 * the folder, the name and a few defaults. Nothing is fetched here.
 */
import { settings } from '../shell/settings'

export interface Model {
  id: string
  name: string
  categoryId: number
  categoryName: string
  /** An FBX file. */
  modelFilePath: string
  /** The first is the one for everything that names no other. */
  textures: string[]
  /**
   * Empty when the row says that there is no preview, so a reader can't count on a first entry.
   */
  previewImages: string[]
}

/**
 * What is left out gets its default in `modelCatalogue`: one "BaseMap" texture, the material
 * "initialShadingGroup" and a preview.
 */
interface Row {
  id: string
  name: string
  /** A number, the subject and the initials of the name. */
  folder: string
  /** The name of its material. */
  material?: string
  /** The kinds of its textures. */
  maps?: string[]
  hasPreview?: boolean
}

/**
 * The ids are strings here, while `modelCatalogue` takes a number and converts it before
 * comparing.
 */
export const modelCategories = [
  { categoryId: '1', categoryName: '动物' },
  { categoryId: '3', categoryName: '宇宙星球' },
  { categoryId: '4', categoryName: '化学器械' },
  { categoryId: '6', categoryName: '物理世界' },
  { categoryId: '7', categoryName: '实验器械' },
]

/**
 * Keyed by category id. Each id in `modelCategories` needs an entry here, even an empty one:
 * `modelCatalogue` reads it without a check and would throw. An entry without a category is never
 * reached.
 */
const rows: Record<string, Row[]> = {
  1: [
    { id: '5b0c8f52-6a1f-4d0e-9f3a-0d7c1b2e4a01', name: '兔子', folder: '0001_Animal_TZ_N_F_M' },
    { id: '5b0c8f52-6a1f-4d0e-9f3a-0d7c1b2e4a02', name: '企鹅', folder: '0002_Animal_QE_N_F_M' },
    { id: '5b0c8f52-6a1f-4d0e-9f3a-0d7c1b2e4a03', name: '小鱼', folder: '0003_Animal_XY_N_F_M' },
    { id: '5b0c8f52-6a1f-4d0e-9f3a-0d7c1b2e4a04', name: '长颈鹿', folder: '0004_Animal_CJL_N_F_M' },
    { id: '5b0c8f52-6a1f-4d0e-9f3a-0d7c1b2e4a05', name: '乌龟', folder: '0005_Animal_WG_N_F_M' },
  ],
  3: [
    { id: '8e2d4c17-93b5-4f6a-a1c8-2f4e6d8b0c01', name: '地球', folder: '0001_Planet_DQ_N_F_M' },
    { id: '8e2d4c17-93b5-4f6a-a1c8-2f4e6d8b0c02', name: '月球', folder: '0002_Planet_YQ_N_F_M' },
    { id: '8e2d4c17-93b5-4f6a-a1c8-2f4e6d8b0c03', name: '火星', folder: '0003_Planet_HX_N_F_M' },
    { id: '8e2d4c17-93b5-4f6a-a1c8-2f4e6d8b0c04', name: '太阳', folder: '0004_Planet_TY_N_F_M' },
    { id: '8e2d4c17-93b5-4f6a-a1c8-2f4e6d8b0c05', name: '土星', folder: '0005_Planet_TX_N_F_M' },
  ],
  4: [
    { id: 'c41f7a90-2d68-4b3c-8e57-91a3b5c7d901', name: '烧杯', folder: '0001_Chemistry_SB_N_F_M' },
    { id: 'c41f7a90-2d68-4b3c-8e57-91a3b5c7d902', name: '锥形瓶', folder: '0002_Chemistry_ZXP_N_F_M' },
    { id: 'c41f7a90-2d68-4b3c-8e57-91a3b5c7d903', name: '试管架', folder: '0003_Chemistry_SGJ_N_F_M' },
    { id: 'c41f7a90-2d68-4b3c-8e57-91a3b5c7d904', name: '酒精灯', folder: '0004_Chemistry_JJD_N_F_M' },
  ],
  6: [
    { id: 'f7a3e6b1-5c84-4920-b6d2-7e9f1a3c5e01', name: '磁铁序号', folder: '0001_Physical_CTXH_N_F_M', maps: ['BaseMap', 'AO', 'MaskMap', 'Normal'] },
    { id: 'f7a3e6b1-5c84-4920-b6d2-7e9f1a3c5e02', name: '电路图模型', folder: '0002_Physical_DLTMX_N_F_M', material: 'blinn1SG', maps: ['BaseMap', 'Emissive', 'MaskMap', 'Normal'] },
    { id: 'f7a3e6b1-5c84-4920-b6d2-7e9f1a3c5e03', name: '光的镜面反射模型', folder: '0003_Physical_GDJMFSMX_N_F_M', maps: ['BaseMap', 'AO', 'MaskMap', 'Normal'], hasPreview: false },
    { id: 'f7a3e6b1-5c84-4920-b6d2-7e9f1a3c5e04', name: '滑轮组', folder: '0004_Physical_HLZ_N_F_M' },
  ],
  7: [
    { id: '29d6b0e4-7f15-4ac8-93be-4c6e8a0d2f01', name: '显微镜', folder: '0001_Apparatus_XWJ_N_F_M' },
    { id: '29d6b0e4-7f15-4ac8-93be-4c6e8a0d2f02', name: '天平', folder: '0002_Apparatus_TP_N_F_M' },
    { id: '29d6b0e4-7f15-4ac8-93be-4c6e8a0d2f03', name: '放大镜', folder: '0003_Apparatus_FDJ_N_F_M' },
  ],
}

/** The models of a category. Without a place for their files there are none to show. */
export function modelCatalogue(categoryId: number): Model[] {
  // 6 becomes "6" and is found; 2 matches no category and gives an empty list.
  const category = modelCategories.find((candidate) => candidate.categoryId === String(categoryId))
  if (!category || !settings.modelFiles) return []
  return rows[categoryId]!.map(({ id, name, folder, material = 'initialShadingGroup', maps = ['BaseMap'], hasPreview = true }) => {
    // The second part of the folder's name is also the directory above it:
    // "0004_Physical_HLZ_N_F_M" lies in "Physical".
    const place = `${settings.modelFiles}/subject_3d_model/${folder.split('_')[1]}/${folder}`
    // Names are Chinese and therefore encoded for the address; folders are plain ASCII. Textures
    // keep the order of `maps`, so "BaseMap" has to stay first to serve as the general one. For
    // 电路图模型 the first file is the encoded name followed by "_blinn1SG_BaseMap.png".
    return {
      id,
      name,
      categoryId,
      categoryName: category.categoryName,
      modelFilePath: `${place}/${folder}.fbx`,
      textures: maps.map((map) => `${place}/${encodeURIComponent(name)}_${material}_${map}.png`),
      previewImages: hasPreview ? [`${place}/${encodeURIComponent(name)}.png`] : [],
    }
  })
}
