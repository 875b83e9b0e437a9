import kit from 'element-plus/es/locale/lang/ar'
import { assemblePack } from './assemblePack'

export default assemblePack('ar-SA', import.meta.glob('./ar-SA/*.json', { eager: true }), kit)
