import elementLocale from 'element-plus/es/locale/lang/pl'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./pl-PL/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('pl-PL', files, elementLocale)
