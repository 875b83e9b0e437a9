/*
 * Assembles the ko-KR pack from parsed JSON, with Element Plus's Korean locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/ko'

export default assemblePack(import.meta.glob('./ko-KR/*.json', { eager: true, import: 'default' }), elementLocale)
