import elementLocale from 'element-plus/es/locale/lang/ja'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./ja-JP/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('ja-JP', files, elementLocale)
