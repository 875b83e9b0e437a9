import elementLocale from 'element-plus/es/locale/lang/zh-hk'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./zh-HK/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('zh-HK', files, elementLocale)
