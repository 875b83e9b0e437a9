import elementLocale from 'element-plus/es/locale/lang/ko'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./ko-KR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('ko-KR', files, elementLocale)
