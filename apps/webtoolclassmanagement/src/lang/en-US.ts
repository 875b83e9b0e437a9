/*
 * Offers the en-US texts, parsed on first use, with Element Plus's English locale.
 */
import elementLocale from 'element-plus/es/locale/lang/en'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./en-US/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('en-US', files, elementLocale)
