/*
 * Gathers the Dutch JSON texts and Element Plus's Dutch ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/nl'

export default assemblePack(import.meta.glob('./nl-NL/*.json', { eager: true, import: 'default' }), elementLocale)
