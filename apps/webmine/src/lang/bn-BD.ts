import elementLocale from 'element-plus/es/locale/lang/bn'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./bn-BD/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('bn-BD', files, elementLocale)
