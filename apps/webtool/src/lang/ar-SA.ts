/*
 * Joins the Arabic texts with Element Plus's own Arabic ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/ar'

export default assemblePack(import.meta.glob('./ar-SA/*.json', { eager: true, import: 'default' }), elementLocale)
