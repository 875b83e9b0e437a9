/*
 * Assembles the el-GR pack from parsed JSON, with Element Plus's Greek locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/el'

export default assemblePack(import.meta.glob('./el-GR/*.json', { eager: true, import: 'default' }), elementLocale)
