/*
 * Joins the `th-TH` messages with Element Plus's Thai texts; the date locale is `th`.
 */
import elementLocale from 'element-plus/es/locale/lang/th'
import { languagePack } from './languagePack'

export default languagePack('th-TH', import.meta.glob('./th-TH/*.json', { eager: true, import: 'default' }), elementLocale, 'th')
