/*
 * Offers the id-ID texts, parsed on first use, with Element Plus's Indonesian locale.
 */
import elementLocale from 'element-plus/es/locale/lang/id'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./id-ID/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('id-ID', files, elementLocale)
