/*
 * Offers the ms-MY texts, parsed on first use, with Element Plus's English locale.
 */
import elementLocale from 'element-plus/es/locale/lang/en'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./ms-MY/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('ms-MY', files, elementLocale)
