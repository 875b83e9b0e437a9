import kit from 'element-plus/es/locale/lang/sk'
import { assemblePack } from './assemblePack'

export default assemblePack('sk-SK', import.meta.glob('./sk-SK/*.json', { eager: true }), kit)
