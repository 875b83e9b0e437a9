import elementLocale from 'element-plus/es/locale/lang/en'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./bn-BD/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('bn-BD', files, elementLocale)
