/*
 * Gathers the Ukrainian JSON texts and Element Plus's Ukrainian ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/uk'

export default assemblePack(import.meta.glob('./uk-UA/*.json', { eager: true, import: 'default' }), elementLocale)
