import elementLocale from 'element-plus/es/locale/lang/cs'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./cs-CZ/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('cs-CZ', files, elementLocale)
