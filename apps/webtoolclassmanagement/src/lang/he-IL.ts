/*
 * Offers the he-IL texts, parsed on first use, with Element Plus's Hebrew locale.
 */
import elementLocale from 'element-plus/es/locale/lang/he'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./he-IL/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('he-IL', files, elementLocale)
