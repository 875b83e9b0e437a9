/*
 * Offers the sk-SK texts, Chinese ones parsed on first use, with Element Plus's Slovak locale.
 */
import elementLocale from 'element-plus/es/locale/lang/sk'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./sk-SK/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('sk-SK', files, elementLocale)
