import elementLocale from 'element-plus/es/locale/lang/kk'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./kk-KZ/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('kk-KZ', files, elementLocale)
