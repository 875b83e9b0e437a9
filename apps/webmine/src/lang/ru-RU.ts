import elementLocale from 'element-plus/es/locale/lang/ru'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./ru-RU/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('ru-RU', files, elementLocale, 'ru')
