/*
 * Gathers the Estonian JSON texts and Element Plus's Estonian ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/et'

export default assemblePack(import.meta.glob('./et-EE/*.json', { eager: true, import: 'default' }), elementLocale)
