/*
 * Joins the `ko-KR` messages with Element Plus's Korean texts.
 */
import elementLocale from 'element-plus/es/locale/lang/ko'
import { languagePack } from './languagePack'

export default languagePack('ko-KR', import.meta.glob('./ko-KR/*.json', { eager: true, import: 'default' }), elementLocale)
