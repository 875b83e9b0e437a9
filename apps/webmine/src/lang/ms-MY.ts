import elementLocale from 'element-plus/es/locale/lang/ms'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./ms-MY/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('ms-MY', files, elementLocale)
