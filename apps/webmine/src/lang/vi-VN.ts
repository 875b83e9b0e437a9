/*
 * Joins the `vi-VN` messages with Element Plus's Vietnamese texts; the date locale is `vi`.
 */
import elementLocale from 'element-plus/es/locale/lang/vi'
import { languagePack } from './languagePack'

export default languagePack('vi-VN', import.meta.glob('./vi-VN/*.json', { eager: true, import: 'default' }), elementLocale, 'vi')
