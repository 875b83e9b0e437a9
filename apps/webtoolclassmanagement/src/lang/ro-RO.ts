/*
 * Offers the ro-RO texts, parsed on first use, with Element Plus's Romanian locale.
 */
import elementLocale from 'element-plus/es/locale/lang/ro'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./ro-RO/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('ro-RO', files, elementLocale)
