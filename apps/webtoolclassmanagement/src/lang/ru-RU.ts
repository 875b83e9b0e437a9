import elementLocale from 'element-plus/es/locale/lang/ru'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./ru-RU/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('ru-RU', files, elementLocale)
