import kit from 'element-plus/es/locale/lang/hi'
import { assemblePack } from './assemblePack'

export default assemblePack('hi-IN', import.meta.glob('./hi-IN/*.json', { eager: true }), kit)
