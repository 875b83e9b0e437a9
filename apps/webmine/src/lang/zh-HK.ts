/*
 * Joins the `zh-HK` messages with Element Plus's Hong Kong Chinese texts.
 */
import elementLocale from 'element-plus/es/locale/lang/zh-hk'
import { languagePack } from './languagePack'

export default languagePack('zh-HK', import.meta.glob('./zh-HK/*.json', { eager: true, import: 'default' }), elementLocale)
