/*
 * Assembles the es-ES pack from parsed JSON, with Element Plus's Spanish locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/es'

export default assemblePack(import.meta.glob('./es-ES/*.json', { eager: true, import: 'default' }), elementLocale)
