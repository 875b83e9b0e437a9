import elementLocale from 'element-plus/es/locale/lang/es'
import { languageModule } from './languageModule'

const files = import.meta.glob<string>('./es-ES/*.json', { eager: true, query: '?raw', import: 'default' })

export default languageModule('es-ES', files, elementLocale)
