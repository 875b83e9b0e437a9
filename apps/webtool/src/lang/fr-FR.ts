/*
 * Gathers the French JSON texts and Element Plus's French ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/fr'

export default assemblePack(import.meta.glob('./fr-FR/*.json', { eager: true, import: 'default' }), elementLocale)
