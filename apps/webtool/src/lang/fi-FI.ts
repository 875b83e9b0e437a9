/*
 * Gathers the Finnish JSON texts and Element Plus's Finnish ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/fi'

export default assemblePack(import.meta.glob('./fi-FI/*.json', { eager: true, import: 'default' }), elementLocale)
