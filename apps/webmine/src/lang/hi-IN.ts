import elementLocale from 'element-plus/es/locale/lang/hi'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./hi-IN/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('hi-IN', files, elementLocale)
