import kit from 'element-plus/es/locale/lang/tr'
import { assemblePack } from './assemblePack'

export default assemblePack('tr-TR', import.meta.glob('./tr-TR/*.json', { eager: true }), kit)
