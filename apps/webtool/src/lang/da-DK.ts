import kit from 'element-plus/es/locale/lang/da'
import { assemblePack } from './assemblePack'

export default assemblePack('da-DK', import.meta.glob('./da-DK/*.json', { eager: true }), kit)
