/*
 * Joins the `fr-FR` messages with Element Plus's French texts.
 */
import elementLocale from 'element-plus/es/locale/lang/fr'
import { languagePack } from './languagePack'

export default languagePack('fr-FR', import.meta.glob('./fr-FR/*.json', { eager: true, import: 'default' }), elementLocale)
