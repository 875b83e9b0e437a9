import kit from 'element-plus/es/locale/lang/ro'
import { assemblePack } from './assemblePack'

export default assemblePack('ro-RO', import.meta.glob('./ro-RO/*.json', { eager: true }), kit)
