import elementLocale from 'element-plus/es/locale/lang/ko'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./ko-KR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('ko-KR', files, elementLocale)
