/*
 * Offers the tr-TR texts, Chinese ones parsed on first use, with Element Plus's Turkish locale.
 */
import elementLocale from 'element-plus/es/locale/lang/tr'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./tr-TR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('tr-TR', files, elementLocale)
