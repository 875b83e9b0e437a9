import elementLocale from 'element-plus/es/locale/lang/pt'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./pt-PT/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('pt-PT', files, elementLocale)
