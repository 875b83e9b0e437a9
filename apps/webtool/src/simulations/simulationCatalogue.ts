/**
 * Holds the fixed catalogue that the simulation store reads, nested as stage, course, tag and
 * simulation. The tags name their topics by picture key alone; title, file name and number are
 * worked out from that key and its position when the module loads. The store falls back to the
 * first stage, its first course and that course's first tag, so none of these lists may be empty,
 * and their order decides what is shown first. The store also compares courses by identity, so a
 * course has to stay the same object while the app runs.
 */
export interface Simulation {
  /** Also its address on the simulation site. */
  id: number
  title: string
  /** The file name of its picture. */
  fileThumbnail: string
}

export interface SimulationTag {
  /**
   * Differs from tag to tag across both stages. The store keeps this number alone and looks it up
   * in the shown course, where a number from another course finds nothing and gives an empty list.
   */
  tagId: number
  tag: string
  content: Simulation[]
}

export interface SimulationCourse {
  /**
   * Unique only within its stage: both stages have a physics course, so finding one takes the
   * stage's id as well.
   */
  id: 'physics' | 'chemistry' | 'biology'
  name: string
  /**
   * Changing to another course selects the first tag here, so there must be at least one.
   */
  simulations: SimulationTag[]
}

export interface SimulationStage {
  /**
   * Compared with the chosen grade level, where -1 stands for no choice yet and so cannot be a
   * stage.
   */
  id: 1 | 2
  grade: string
  course: SimulationCourse[]
}

/** By the name of the picture. A topic stands in several places, with a number of its own in each. */
const titles = {
  'collision-lab': '碰撞实验室',
  'projectile-motion': '抛体运动',
  'forces-and-motion': '力和运动',
  friction: '摩擦力',
  'hookes-law': '胡克定律',
  'pendulum-lab': '单摆实验室',
  'balancing-lever': '杠杆平衡',
  buoyancy: '浮力',
  pressure: '液体的压强',
  'moving-man': '匀速与变速运动',
  'circular-motion': '圆周运动',
  'gravity-and-orbits': '引力和轨道',
  'vector-addition': '力的合成',
  'sound-waves': '声波',
  'wave-on-a-string': '绳上的波',
  'wave-interference': '波的干涉',
  'energy-skate-park': '滑板上的能量',
  'masses-and-springs': '弹簧振子',
  'pulley-work': '滑轮和功',
  'states-of-matter': '物质的状态',
  'gas-properties': '气体的性质',
  diffusion: '扩散',
  'heat-conduction': '热传导',
  'energy-forms': '能量的转化',
  'melting-curve': '熔化和凝固',
  'heat-engine': '热机',
  'hydrogen-atom': '氢原子模型',
  'photoelectric-effect': '光电效应',
  reflection: '光的反射',
  refraction: '光的折射',
  lens: '透镜成像',
  'color-vision': '光的三原色',
  greenhouse: '温室效应',
  'blackbody-spectrum': '黑体辐射',
  shadow: '光的直线传播',
  'light-interference': '双缝干涉',
  'series-circuit': '串联电路',
  'parallel-circuit': '并联电路',
  'ohms-law': '欧姆定律',
  'resistance-in-a-wire': '导线的电阻',
  magnet: '磁铁和磁场',
  electromagnet: '电磁铁',
  'static-electricity': '气球和静电',
  generator: '发电机',
  'electric-charges': '电荷和电场',
  capacitor: '电容器',
  'coulombs-law': '库仑定律',
  'faradays-law': '法拉第电磁感应定律',
  density: '密度',
  'ph-scale': '溶液的酸碱度',
  'balancing-equations': '配平化学方程式',
  'build-an-atom': '构造原子',
  isotopes: '同位素',
  'build-a-molecule': '拼搭分子',
  concentration: '溶液的浓度',
  solubility: '溶解度曲线',
  dissolving: '溶解的快慢',
  'reaction-rate': '化学反应速率',
  electrolysis: '电解水',
  combustion: '燃烧的条件',
  'metal-activity': '金属活动性',
  neutralization: '酸碱中和',
  filtration: '过滤',
  distillation: '蒸馏',
  'oxygen-collection': '排水法收集氧气',
  'conservation-of-mass': '质量守恒定律',
  'molecule-shapes': '分子的形状',
  'salt-crystal': '食盐晶体',
  conductivity: '溶液的导电性',
  'galvanic-cell': '原电池',
  equilibrium: '化学平衡',
  'rutherford-scattering': 'α粒子散射实验',
  'natural-selection': '自然选择',
  'food-chain': '食物链',
  photosynthesis: '光合作用',
  breathing: '呼吸运动',
  'gene-expression': '基因的表达',
  neuron: '神经元',
  osmosis: '渗透作用',
  population: '种群的增长',
}

/**
 * Taken from the keys of the table, so a misspelt topic or one without a title is a type error
 * instead of a missing title on the screen.
 */
type Topic = keyof typeof titles

/**
 * Numbers run on from `firstId` in the order of the topics. 'friction' stands fourth in tag 1001
 * and gets 10010 + 3 = 10013; in tag 4001 it is fourth too and gets 40013. Inserting, moving or
 * removing a topic renumbers those behind it, and with them their addresses, so only the end of a
 * list can grow without side effects.
 */
function tagOf(tagId: number, tag: string, firstId: number, topics: Topic[]): SimulationTag {
  // The key doubles as the picture's name, 'friction' giving friction.png, so a renamed key needs
  // a renamed file.
  return { tagId, tag, content: topics.map((topic, index) => ({ id: firstId + index, title: titles[topic], fileThumbnail: `${topic}.png` })) }
}

/**
 * The three lists have the same type, so the compiler cannot notice two that are swapped; only the
 * order of the arguments puts them under the right subject.
 */
const coursesOf = (physics: SimulationTag[], chemistry: SimulationTag[], biology: SimulationTag[]): SimulationCourse[] => [
  { id: 'physics', name: '物理', simulations: physics },
  { id: 'chemistry', name: '化学', simulations: chemistry },
  { id: 'biology', name: '生物', simulations: biology },
]

/**
 * A tag's numbers must end before those of the next begin, or two simulations share an id. The ten
 * topics of tag 1001 take 10010 to 10019 and tag 1002 starts at 10020, so one more topic there
 * would collide. Tag 4001 has thirteen, up to 40022, and 4002 follows at 40023.
 */
export const simulationCatalogue: SimulationStage[] = [
  {
    id: 1,
    grade: '初中',
    course: coursesOf(
      [
        tagOf(1001, '运动', 10010, ['collision-lab', 'moving-man', 'forces-and-motion', 'friction', 'hookes-law', 'balancing-lever', 'buoyancy', 'pressure', 'pendulum-lab', 'projectile-motion']),
        tagOf(1002, '声音、振动、波', 10020, ['sound-waves', 'wave-on-a-string', 'wave-interference']),
        tagOf(1003, '功、能量、功率', 10030, ['pulley-work', 'energy-skate-park', 'masses-and-springs']),
        tagOf(1004, '热学', 10040, ['states-of-matter', 'melting-curve', 'heat-conduction', 'diffusion', 'gas-properties', 'energy-forms']),
        tagOf(1005, '量子现象', 10050, ['hydrogen-atom']),
        tagOf(1006, '光和辐射', 10060, ['shadow', 'reflection', 'refraction', 'lens', 'color-vision', 'greenhouse', 'blackbody-spectrum']),
        tagOf(1007, '电场、磁场、电路', 10070, ['static-electricity', 'series-circuit', 'parallel-circuit', 'ohms-law', 'resistance-in-a-wire', 'magnet', 'electromagnet', 'generator', 'electric-charges']),
      ],
      [
        tagOf(2001, '普通化学', 20010, [
          'density', 'states-of-matter', 'diffusion', 'gas-properties', 'melting-curve', 'filtration', 'distillation', 'oxygen-collection', 'combustion',
          'build-an-atom', 'isotopes', 'build-a-molecule', 'balancing-equations', 'conservation-of-mass', 'dissolving', 'solubility', 'concentration', 'ph-scale',
          'neutralization', 'metal-activity', 'reaction-rate', 'electrolysis', 'conductivity', 'salt-crystal', 'molecule-shapes', 'greenhouse',
        ]),
        tagOf(2002, '量子化学', 21010, ['blackbody-spectrum']),
      ],
      [tagOf(3001, '生物与生物圈', 30010, ['food-chain', 'photosynthesis', 'breathing', 'natural-selection'])],
    ),
  },
  {
    id: 2,
    grade: '高中',
    course: coursesOf(
      [
        tagOf(4001, '运动', 40010, [
          'moving-man', 'forces-and-motion', 'vector-addition', 'friction', 'hookes-law', 'projectile-motion', 'circular-motion', 'gravity-and-orbits',
          'collision-lab', 'pendulum-lab', 'balancing-lever', 'buoyancy', 'pressure',
        ]),
        tagOf(4002, '声音、振动、波', 40023, ['wave-on-a-string', 'wave-interference']),
        tagOf(4003, '功、能量、功率', 40030, ['energy-skate-park', 'masses-and-springs', 'pulley-work', 'pendulum-lab', 'collision-lab', 'hookes-law', 'energy-forms']),
        tagOf(4004, '热学', 40040, ['gas-properties', 'states-of-matter', 'diffusion', 'heat-conduction', 'melting-curve', 'heat-engine', 'energy-forms', 'blackbody-spectrum']),
        tagOf(4005, '量子现象', 40050, ['photoelectric-effect', 'hydrogen-atom']),
        tagOf(4006, '光和辐射', 40060, ['refraction', 'lens', 'light-interference', 'color-vision', 'blackbody-spectrum', 'greenhouse']),
        tagOf(4007, '电场、磁场、电路', 40070, [
          'coulombs-law', 'electric-charges', 'capacitor', 'static-electricity', 'ohms-law', 'resistance-in-a-wire', 'series-circuit', 'parallel-circuit',
          'magnet', 'electromagnet', 'faradays-law', 'generator',
        ]),
      ],
      [
        tagOf(5001, '化学与技术', 50010, [
          'rutherford-scattering', 'hydrogen-atom', 'build-an-atom', 'isotopes', 'build-a-molecule', 'molecule-shapes', 'salt-crystal', 'balancing-equations',
          'conservation-of-mass', 'density', 'states-of-matter', 'gas-properties', 'diffusion', 'dissolving', 'solubility', 'concentration', 'conductivity',
          'ph-scale', 'neutralization', 'distillation', 'metal-activity', 'galvanic-cell', 'electrolysis', 'reaction-rate', 'equilibrium',
        ]),
      ],
      [tagOf(6001, '生物与生物圈', 60010, ['photosynthesis', 'osmosis', 'food-chain', 'population', 'neuron', 'gene-expression', 'natural-selection'])],
    ),
  },
]
