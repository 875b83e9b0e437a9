/*
 * Assembles the cs-CZ pack from parsed JSON, with Element Plus's Czech locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/cs'

export default assemblePack(import.meta.glob('./cs-CZ/*.json', { eager: true, import: 'default' }), elementLocale)
