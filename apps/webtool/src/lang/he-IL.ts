/*
 * Gathers the Hebrew JSON texts and Element Plus's Hebrew ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/he'

export default assemblePack(import.meta.glob('./he-IL/*.json', { eager: true, import: 'default' }), elementLocale)
