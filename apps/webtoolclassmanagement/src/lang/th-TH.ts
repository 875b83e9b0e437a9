/*
 * Assembles the th-TH pack from parsed JSON, with Element Plus's Thai locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/th'

export default assemblePack(import.meta.glob('./th-TH/*.json', { eager: true, import: 'default' }), elementLocale)
