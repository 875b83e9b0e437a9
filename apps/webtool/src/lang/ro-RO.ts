/*
 * Gathers the Romanian JSON texts and Element Plus's Romanian ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/ro'

export default assemblePack(import.meta.glob('./ro-RO/*.json', { eager: true, import: 'default' }), elementLocale)
