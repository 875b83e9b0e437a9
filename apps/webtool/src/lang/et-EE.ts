import kit from 'element-plus/es/locale/lang/et'
import { assemblePack } from './assemblePack'

export default assemblePack('et-EE', import.meta.glob('./et-EE/*.json', { eager: true }), kit)
