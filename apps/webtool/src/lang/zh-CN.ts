/*
 * Simplified Chinese pack; the packs' test holds its keys against the English ones.
 */
import kit from 'element-plus/es/locale/lang/zh-cn'
import { assemblePack } from './assemblePack'

export default assemblePack('zh-CN', import.meta.glob('./zh-CN/*.json', { eager: true }), kit)
