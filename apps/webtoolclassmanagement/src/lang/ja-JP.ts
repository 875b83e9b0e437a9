import elementLocale from 'element-plus/es/locale/lang/ja'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./ja-JP/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('ja-JP', files, elementLocale)
