/*
 * Offers the uk-UA texts, Chinese ones parsed on first use, with Element Plus's Ukrainian locale.
 */
import elementLocale from 'element-plus/es/locale/lang/uk'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./uk-UA/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('uk-UA', files, elementLocale)
