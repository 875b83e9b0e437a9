/*
 * Offers the da-DK texts, parsed on first use, with Element Plus's Danish locale.
 */
import elementLocale from 'element-plus/es/locale/lang/da'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./da-DK/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('da-DK', files, elementLocale)
