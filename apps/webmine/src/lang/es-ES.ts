/*
 * Joins the `es-ES` messages with Element Plus's Spanish texts.
 */
import elementLocale from 'element-plus/es/locale/lang/es'
import { languagePack } from './languagePack'

export default languagePack('es-ES', import.meta.glob('./es-ES/*.json', { eager: true, import: 'default' }), elementLocale)
