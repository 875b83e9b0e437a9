/*
 * Assembles the zh-CN pack, which the catalogue test measures the others against.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/zh-cn'

export default assemblePack(import.meta.glob('./zh-CN/*.json', { eager: true, import: 'default' }), elementLocale)
