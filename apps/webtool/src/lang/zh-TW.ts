/*
 * Traditional Chinese pack, with Element Plus's own `zh-tw` texts beside it.
 */
import kit from 'element-plus/es/locale/lang/zh-tw'
import { assemblePack } from './assemblePack'

export default assemblePack('zh-TW', import.meta.glob('./zh-TW/*.json', { eager: true }), kit)
