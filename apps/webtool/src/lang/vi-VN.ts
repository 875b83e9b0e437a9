import kit from 'element-plus/es/locale/lang/vi'
import { assemblePack } from './assemblePack'

export default assemblePack('vi-VN', import.meta.glob('./vi-VN/*.json', { eager: true }), kit)
