/*
 * Joins the `zh-CN` messages with Element Plus's Simplified Chinese texts.
 */
import elementLocale from 'element-plus/es/locale/lang/zh-cn'
import { languagePack } from './languagePack'

export default languagePack('zh-CN', import.meta.glob('./zh-CN/*.json', { eager: true, import: 'default' }), elementLocale)
