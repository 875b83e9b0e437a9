import elementLocale from 'element-plus/es/locale/lang/ar'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./ar-SA/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('ar-SA', files, elementLocale)
