/*
 * Gathers the Slovak JSON texts and Element Plus's Slovak ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/sk'

export default assemblePack(import.meta.glob('./sk-SK/*.json', { eager: true, import: 'default' }), elementLocale)
