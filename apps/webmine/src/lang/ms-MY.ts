/*
 * Joins the `ms-MY` messages with Element Plus's Malay texts.
 */
import elementLocale from 'element-plus/es/locale/lang/ms'
import { languagePack } from './languagePack'

export default languagePack('ms-MY', import.meta.glob('./ms-MY/*.json', { eager: true, import: 'default' }), elementLocale)
