/*
 * Joins the `en-US` messages with Element Plus's English texts.
 */
import elementLocale from 'element-plus/es/locale/lang/en'
import { languagePack } from './languagePack'

export default languagePack('en-US', import.meta.glob('./en-US/*.json', { eager: true, import: 'default' }), elementLocale)
