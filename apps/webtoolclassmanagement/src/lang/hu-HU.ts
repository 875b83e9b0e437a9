import elementLocale from 'element-plus/es/locale/lang/hu'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./hu-HU/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('hu-HU', files, elementLocale)
