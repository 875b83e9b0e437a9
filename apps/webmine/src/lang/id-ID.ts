import elementLocale from 'element-plus/es/locale/lang/id'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./id-ID/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('id-ID', files, elementLocale)
