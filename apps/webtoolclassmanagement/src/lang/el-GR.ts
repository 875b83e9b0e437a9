import elementLocale from 'element-plus/es/locale/lang/el'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./el-GR/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('el-GR', files, elementLocale)
