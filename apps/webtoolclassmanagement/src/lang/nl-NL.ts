/*
 * Offers the nl-NL texts, parsed on first use, with Element Plus's Dutch locale.
 */
import elementLocale from 'element-plus/es/locale/lang/nl'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./nl-NL/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('nl-NL', files, elementLocale)
