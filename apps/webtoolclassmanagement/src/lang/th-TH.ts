import elementLocale from 'element-plus/es/locale/lang/th'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./th-TH/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('th-TH', files, elementLocale)
