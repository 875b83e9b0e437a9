import kit from 'element-plus/es/locale/lang/fa'
import { assemblePack } from './assemblePack'

export default assemblePack('fa-IR', import.meta.glob('./fa-IR/*.json', { eager: true }), kit)
