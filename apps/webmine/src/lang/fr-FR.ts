import elementLocale from 'element-plus/es/locale/lang/fr'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./fr-FR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('fr-FR', files, elementLocale)
