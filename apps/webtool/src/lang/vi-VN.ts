/*
 * Gathers the Vietnamese JSON texts and Element Plus's Vietnamese ones.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/vi'

export default assemblePack(import.meta.glob('./vi-VN/*.json', { eager: true, import: 'default' }), elementLocale)
