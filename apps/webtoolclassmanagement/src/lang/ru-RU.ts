/*
 * Assembles the ru-RU pack from parsed JSON, with Element Plus's Russian locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/ru'

export default assemblePack(import.meta.glob('./ru-RU/*.json', { eager: true, import: 'default' }), elementLocale)
