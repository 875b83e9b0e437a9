import elementLocale from 'element-plus/es/locale/lang/es'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./es-ES/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('es-ES', files, elementLocale)
