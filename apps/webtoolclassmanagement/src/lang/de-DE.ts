/*
 * Assembles the de-DE pack from parsed JSON, with Element Plus's German locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/de'

export default assemblePack(import.meta.glob('./de-DE/*.json', { eager: true, import: 'default' }), elementLocale)
