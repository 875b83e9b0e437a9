/*
 * Joins the `ja-JP` messages with Element Plus's Japanese texts.
 */
import elementLocale from 'element-plus/es/locale/lang/ja'
import { languagePack } from './languagePack'

export default languagePack('ja-JP', import.meta.glob('./ja-JP/*.json', { eager: true, import: 'default' }), elementLocale)
