/*
 * Joins the `bn-BD` messages with Element Plus's Bengali texts.
 */
import elementLocale from 'element-plus/es/locale/lang/bn'
import { languagePack } from './languagePack'

export default languagePack('bn-BD', import.meta.glob('./bn-BD/*.json', { eager: true, import: 'default' }), elementLocale)
