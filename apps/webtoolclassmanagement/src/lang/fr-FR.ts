/*
 * Offers the fr-FR texts, parsed on first use, with Element Plus's French locale.
 */
import elementLocale from 'element-plus/es/locale/lang/fr'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./fr-FR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('fr-FR', files, elementLocale)
