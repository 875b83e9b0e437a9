import elementLocale from 'element-plus/es/locale/lang/en'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./en-US/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('en-US', files, elementLocale)
