/*
 * Joins the `zh-TW` messages with Element Plus's Taiwan Chinese texts.
 */
import elementLocale from 'element-plus/es/locale/lang/zh-tw'
import { languagePack } from './languagePack'

export default languagePack('zh-TW', import.meta.glob('./zh-TW/*.json', { eager: true, import: 'default' }), elementLocale)
