/*
 * Gathers the Croatian JSON texts and Element Plus's Croatian ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/hr'

export default assemblePack(import.meta.glob('./hr-HR/*.json', { eager: true, import: 'default' }), elementLocale)
