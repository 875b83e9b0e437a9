/*
 * Gathers the Indonesian JSON texts and Element Plus's Indonesian ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/id'

export default assemblePack(import.meta.glob('./id-ID/*.json', { eager: true, import: 'default' }), elementLocale)
