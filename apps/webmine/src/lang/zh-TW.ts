import elementLocale from 'element-plus/es/locale/lang/zh-tw'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./zh-TW/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('zh-TW', files, elementLocale)
