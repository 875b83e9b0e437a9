/*
 * Offers the fa-IR texts, parsed on first use, with Element Plus's Persian locale.
 */
import elementLocale from 'element-plus/es/locale/lang/fa'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./fa-IR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('fa-IR', files, elementLocale)
