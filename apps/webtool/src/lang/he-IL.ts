import kit from 'element-plus/es/locale/lang/he'
import { assemblePack } from './assemblePack'

export default assemblePack('he-IL', import.meta.glob('./he-IL/*.json', { eager: true }), kit)
