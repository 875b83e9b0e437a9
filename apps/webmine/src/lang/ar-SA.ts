/*
 * Joins the `ar-SA` messages with Element Plus's Arabic texts.
 */
import elementLocale from 'element-plus/es/locale/lang/ar'
import { languagePack } from './languagePack'

export default languagePack('ar-SA', import.meta.glob('./ar-SA/*.json', { eager: true, import: 'default' }), elementLocale)
