/*
 * Assembles the ja-JP pack from parsed JSON, with Element Plus's Japanese locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/ja'

export default assemblePack(import.meta.glob('./ja-JP/*.json', { eager: true, import: 'default' }), elementLocale)
