/*
 * Gathers the Persian JSON texts and Element Plus's Persian ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/fa'

export default assemblePack(import.meta.glob('./fa-IR/*.json', { eager: true, import: 'default' }), elementLocale)
