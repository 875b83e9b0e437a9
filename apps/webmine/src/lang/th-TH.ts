import elementLocale from 'element-plus/es/locale/lang/th'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./th-TH/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('th-TH', files, elementLocale, 'th')
