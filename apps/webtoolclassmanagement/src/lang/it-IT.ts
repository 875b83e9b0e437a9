import elementLocale from 'element-plus/es/locale/lang/it'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./it-IT/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('it-IT', files, elementLocale)
