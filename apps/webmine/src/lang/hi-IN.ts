/*
 * Joins the `hi-IN` messages with Element Plus's Hindi texts.
 */
import elementLocale from 'element-plus/es/locale/lang/hi'
import { languagePack } from './languagePack'

export default languagePack('hi-IN', import.meta.glob('./hi-IN/*.json', { eager: true, import: 'default' }), elementLocale)
