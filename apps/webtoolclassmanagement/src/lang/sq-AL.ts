/*
 * Offers the sq-AL texts, Chinese ones parsed on first use, with Element Plus's English locale.
 */
import elementLocale from 'element-plus/es/locale/lang/en'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./sq-AL/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('sq-AL', files, elementLocale)
