import kit from 'element-plus/es/locale/lang/id'
import { assemblePack } from './assemblePack'

export default assemblePack('id-ID', import.meta.glob('./id-ID/*.json', { eager: true }), kit)
