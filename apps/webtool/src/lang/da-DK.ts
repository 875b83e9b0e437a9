/*
 * Gathers the Danish JSON texts and Element Plus's Danish ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/da'

export default assemblePack(import.meta.glob('./da-DK/*.json', { eager: true, import: 'default' }), elementLocale)
