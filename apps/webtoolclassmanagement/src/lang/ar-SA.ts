/*
 * Offers the ar-SA texts, parsed on first use, with Element Plus's Arabic locale.
 */
import elementLocale from 'element-plus/es/locale/lang/ar'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./ar-SA/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('ar-SA', files, elementLocale)
