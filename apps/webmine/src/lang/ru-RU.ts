/*
 * Joins the `ru-RU` messages with Element Plus's Russian texts; the date locale is `ru`.
 */
import elementLocale from 'element-plus/es/locale/lang/ru'
import { languagePack } from './languagePack'

export default languagePack('ru-RU', import.meta.glob('./ru-RU/*.json', { eager: true, import: 'default' }), elementLocale, 'ru')
