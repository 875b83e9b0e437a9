/*
 * Assembles the pl-PL pack from parsed JSON, with Element Plus's Polish locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/pl'

export default assemblePack(import.meta.glob('./pl-PL/*.json', { eager: true, import: 'default' }), elementLocale)
