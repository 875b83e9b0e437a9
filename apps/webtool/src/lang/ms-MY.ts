import kit from 'element-plus/es/locale/lang/ms'
import { assemblePack } from './assemblePack'

export default assemblePack('ms-MY', import.meta.glob('./ms-MY/*.json', { eager: true }), kit)
