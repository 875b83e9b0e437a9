import elementLocale from 'element-plus/es/locale/lang/zh-cn'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./zh-CN/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('zh-CN', files, elementLocale)
