import elementLocale from 'element-plus/es/locale/lang/zh-cn'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./zh-CN/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('zh-CN', files, elementLocale)
