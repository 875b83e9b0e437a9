import elementLocale from 'element-plus/es/locale/lang/vi'
import { languagePack } from './languagePack'

const files = import.meta.glob<string>('./vi-VN/*.json', { eager: true, query: '?raw', import: 'default' })

export default languagePack('vi-VN', files, elementLocale, 'vi')
