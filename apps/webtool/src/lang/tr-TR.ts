/*
 * Gathers the Turkish JSON texts and Element Plus's Turkish ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/tr'

export default assemblePack(import.meta.glob('./tr-TR/*.json', { eager: true, import: 'default' }), elementLocale)
