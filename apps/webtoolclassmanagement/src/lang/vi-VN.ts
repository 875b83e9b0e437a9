/*
 * Offers the vi-VN texts, parsed on first use, with Element Plus's Vietnamese locale.
 */
import elementLocale from 'element-plus/es/locale/lang/vi'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./vi-VN/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('vi-VN', files, elementLocale)
