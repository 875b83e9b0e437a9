import kit from 'element-plus/es/locale/lang/uk'
import { assemblePack } from './assemblePack'

export default assemblePack('uk-UA', import.meta.glob('./uk-UA/*.json', { eager: true }), kit)
