/*
 * Holds the texts and pictures for fifteen entries of Chinese history, from 夏 to 清. Each import
 * gives the address of a drawing, and the entry that uses it pairs it with a title for what is
 * drawn. The list is plain data without any logic: its order is the order of time, and the ids
 * count up from 1 along with it.
 */
import han from './dynasties/han.svg'
import jin from './dynasties/jin.svg'
import ming from './dynasties/ming.svg'
import nanbeichao from './dynasties/nanbeichao.svg'
import qin from './dynasties/qin.svg'
import qing from './dynasties/qing.svg'
import sanguo from './dynasties/sanguo.svg'
import shang from './dynasties/shang.svg'
import song from './dynasties/song.svg'
import sui from './dynasties/sui.svg'
import tang from './dynasties/tang.svg'
import wudai from './dynasties/wudai.svg'
import xia from './dynasties/xia.svg'
import yuan from './dynasties/yuan.svg'
import zhou from './dynasties/zhou.svg'

/**
 * Every field is required, so a new entry has to bring its own picture and title. One put in the
 * middle also shifts the ids after it, if they are to go on matching the order.
 */
export interface DynastyEntry {
  /**
   * Runs from 1 to 15 without gaps, one more than the entry's index in the list.
   */
  id: number
  /**
   * The short name, without 朝 or 代 added, except where that belongs to the name, as in 五代.
   */
  name: string
  /**
   * Text to show, not to calculate with: it can begin with 约 for an approximate date and mark
   * years before the common era with 公元前. Neighbouring periods may overlap or leave a gap, as 晋
   * begins in 266 while 三国 ends in 280, so one entry's end can't be taken from the next one's
   * start.
   */
  years: string
  /**
   * Can name several cities, with their present-day places in brackets and the year of a move, so
   * it is a phrase and not a single place name.
   */
  capital: string
  /**
   * A short paragraph of whole sentences, without line breaks or markup.
   */
  content: string
  /**
   * Comes from an import rather than a written path, so the bundler finds the file and a missing
   * one fails the build.
   */
  imageUrl: string
  /** What the picture shows. */
  pictureTitle: string
}

/** In the order of time. */
export const dynasties: DynastyEntry[] = [
  {
    id: 1,
    name: '夏',
    years: '约公元前2070年—前1600年',
    capital: '阳城（今河南登封）等',
    content: '相传大禹治水有功，建立了中国历史上第一个王朝。他的儿子启继承王位，世袭制从此代替了禅让制。河南二里头遗址出土的宫殿和青铜器，展现了夏代晚期的面貌。',
    imageUrl: xia,
    pictureTitle: '青铜爵，二里头遗址出土的酒器',
  },
  {
    id: 2,
    name: '商',
    years: '约公元前1600年—前1046年',
    capital: '亳，后来迁到殷（今河南安阳）',
    content: '商人把占卜的内容刻在龟甲和兽骨上，这就是甲骨文，今天的汉字由它发展而来。商代的青铜器又大又精美，后母戊鼎重达800多千克。',
    imageUrl: shang,
    pictureTitle: '后母戊鼎',
  },
  {
    id: 3,
    name: '周',
    years: '公元前1046年—前256年',
    capital: '镐京（今陕西西安），东周迁到洛邑（今河南洛阳）',
    content: '周武王灭商后分封诸侯，用礼乐制度维护秩序。东周分为春秋和战国两个时期，诸侯争霸，孔子、老子等思想家也生活在这个时代。',
    imageUrl: zhou,
    pictureTitle: '编钟，周代的礼乐重器',
  },
  {
    id: 4,
    name: '秦',
    years: '公元前221年—前207年',
    capital: '咸阳（今陕西咸阳）',
    content: '秦王嬴政灭掉六国，建立了中国历史上第一个统一的中央集权国家，自称“始皇帝”。他统一文字、货币和度量衡，还下令修筑长城。',
    imageUrl: qin,
    pictureTitle: '秦始皇陵兵马俑',
  },
  {
    id: 5,
    name: '汉',
    years: '公元前202年—公元220年',
    capital: '西汉长安（今陕西西安），东汉洛阳',
    content: '西汉的张骞出使西域，为丝绸之路的开通打下了基础，中国的丝绸由此远销中亚和欧洲。东汉的蔡伦改进了造纸术。',
    imageUrl: han,
    pictureTitle: '丝绸之路上的骆驼',
  },
  {
    id: 6,
    name: '三国',
    years: '公元220年—280年',
    capital: '魏洛阳，蜀成都，吴建业（今江苏南京）',
    content: '赤壁之战以后，逐渐形成魏、蜀、吴三国鼎立的局面。蜀国丞相诸葛亮治国有方，他的故事流传至今。',
    imageUrl: sanguo,
    pictureTitle: '魏、蜀、吴三国鼎立',
  },
  {
    id: 7,
    name: '晋',
    years: '公元266年—420年',
    capital: '西晋洛阳，东晋建康（今江苏南京）',
    content: '司马炎建立西晋，280年灭吴，统一全国。西晋灭亡后，东晋在江南建立。东晋王羲之的《兰亭集序》被称为“天下第一行书”。',
    imageUrl: jin,
    pictureTitle: '《兰亭集序》中的词句',
  },
  {
    id: 8,
    name: '南北朝',
    years: '公元420年—589年',
    capital: '南朝建康（今江苏南京），北魏平城、洛阳',
    content: '南方先后有宋、齐、梁、陈四朝，北方由北魏统一后又分裂。各民族在这一时期大交融，云冈石窟和龙门石窟陆续开凿，祖冲之把圆周率精确到小数点后第七位。',
    imageUrl: nanbeichao,
    pictureTitle: '北魏开凿的石窟造像',
  },
  {
    id: 9,
    name: '隋',
    years: '公元581年—618年',
    capital: '大兴城（今陕西西安）',
    content: '隋朝重新统一全国，创立了科举制，开通了纵贯南北的大运河。李春设计的赵州桥，是世界上现存最古老的敞肩石拱桥。',
    imageUrl: sui,
    pictureTitle: '赵州桥',
  },
  {
    id: 10,
    name: '唐',
    years: '公元618年—907年',
    capital: '长安（今陕西西安）',
    content: '从“贞观之治”到“开元盛世”，唐朝国力强盛，长安成为国际性的大都市。李白、杜甫写下了不朽的诗篇，玄奘从天竺带回了大量佛经。',
    imageUrl: tang,
    pictureTitle: '大雁塔，为保存玄奘带回的佛经而建',
  },
  {
    id: 11,
    name: '五代',
    years: '公元907年—960年',
    capital: '大多在开封，后唐在洛阳',
    content: '唐朝灭亡后，中原先后出现了后梁、后唐、后晋、后汉、后周五个朝代，其他地区还有十个政权，合称“五代十国”。南唐名画《韩熙载夜宴图》画下了当时的音乐和舞蹈。',
    imageUrl: wudai,
    pictureTitle: '琵琶，《韩熙载夜宴图》中的乐器',
  },
  {
    id: 12,
    name: '宋',
    years: '公元960年—1279年',
    capital: '北宋东京（今河南开封），南宋临安（今浙江杭州）',
    content: '宋代商业繁荣，出现了世界上最早的纸币“交子”。北宋的毕昇发明了活字印刷术，指南针也在这时用于航海。',
    imageUrl: song,
    pictureTitle: '活字印刷',
  },
  {
    id: 13,
    name: '元',
    years: '公元1271年—1368年',
    capital: '大都（今北京）',
    content: '忽必烈定国号为元，1279年统一全国，在地方设立行省。景德镇的青花瓷远销海外，郭守敬主持编订了精确的《授时历》。',
    imageUrl: yuan,
    pictureTitle: '元代青花瓷',
  },
  {
    id: 14,
    name: '明',
    years: '公元1368年—1644年',
    capital: '南京，1421年迁到北京',
    content: '1405年至1433年，郑和率领船队七次下西洋，最远到达非洲东海岸和红海沿岸。北京的紫禁城建于明代，今天看到的长城也大多是明代修筑的。',
    imageUrl: ming,
    pictureTitle: '郑和的宝船',
  },
  {
    id: 15,
    name: '清',
    years: '公元1644年—1911年',
    capital: '北京',
    content: '康熙、雍正、乾隆三朝，统一的多民族国家得到巩固，《四库全书》编成。1840年鸦片战争以后，中国逐渐沦为半殖民地半封建社会；1911年的辛亥革命推翻了清朝的统治。',
    imageUrl: qing,
    pictureTitle: '颐和园佛香阁',
  },
]
