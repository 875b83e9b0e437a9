/*
 * Assembles the zh-HK pack from parsed JSON, with Element Plus's zh-tw locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/zh-tw'

export default assemblePack(import.meta.glob('./zh-HK/*.json', { eager: true, import: 'default' }), elementLocale)
