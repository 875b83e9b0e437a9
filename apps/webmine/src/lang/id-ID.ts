/*
 * Joins the `id-ID` messages with Element Plus's Indonesian texts.
 */
import elementLocale from 'element-plus/es/locale/lang/id'
import { languagePack } from './languagePack'

export default languagePack('id-ID', import.meta.glob('./id-ID/*.json', { eager: true, import: 'default' }), elementLocale)
