/*
 * Assembles the pt-PT pack from parsed JSON, with Element Plus's Portuguese locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/pt'

export default assemblePack(import.meta.glob('./pt-PT/*.json', { eager: true, import: 'default' }), elementLocale)
