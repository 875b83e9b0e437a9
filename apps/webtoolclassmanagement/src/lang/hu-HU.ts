/*
 * Assembles the hu-HU pack from parsed JSON, with Element Plus's Hungarian locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/hu'

export default assemblePack(import.meta.glob('./hu-HU/*.json', { eager: true, import: 'default' }), elementLocale)
