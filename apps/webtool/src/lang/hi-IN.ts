/*
 * Gathers the Hindi JSON texts and Element Plus's Hindi ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/hi'

export default assemblePack(import.meta.glob('./hi-IN/*.json', { eager: true, import: 'default' }), elementLocale)
