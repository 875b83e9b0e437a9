/*
 * Offers the hr-HR texts, parsed on first use, with Element Plus's Croatian locale.
 */
import elementLocale from 'element-plus/es/locale/lang/hr'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./hr-HR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('hr-HR', files, elementLocale)
