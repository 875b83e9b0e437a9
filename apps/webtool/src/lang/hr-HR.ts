import kit from 'element-plus/es/locale/lang/hr'
import { assemblePack } from './assemblePack'

export default assemblePack('hr-HR', import.meta.glob('./hr-HR/*.json', { eager: true }), kit)
