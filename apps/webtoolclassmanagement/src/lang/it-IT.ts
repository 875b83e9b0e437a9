/*
 * Assembles the it-IT pack from parsed JSON, with Element Plus's Italian locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/it'

export default assemblePack(import.meta.glob('./it-IT/*.json', { eager: true, import: 'default' }), elementLocale)
