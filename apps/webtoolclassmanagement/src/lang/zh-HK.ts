import elementLocale from 'element-plus/es/locale/lang/zh-tw'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./zh-HK/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('zh-HK', files, elementLocale)
