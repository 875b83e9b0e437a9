import kit from 'element-plus/es/locale/lang/fi'
import { assemblePack } from './assemblePack'

export default assemblePack('fi-FI', import.meta.glob('./fi-FI/*.json', { eager: true }), kit)
