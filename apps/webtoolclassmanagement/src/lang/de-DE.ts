import elementLocale from 'element-plus/es/locale/lang/de'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./de-DE/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('de-DE', files, elementLocale)
