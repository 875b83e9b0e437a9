/*
 * Gathers the Malay JSON texts and Element Plus's Malay ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/ms'

export default assemblePack(import.meta.glob('./ms-MY/*.json', { eager: true, import: 'default' }), elementLocale)
