/*
 * Assembles the bn-BD pack from parsed JSON, with Element Plus's English locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/en'

export default assemblePack(import.meta.glob('./bn-BD/*.json', { eager: true, import: 'default' }), elementLocale)
