import kit from 'element-plus/es/locale/lang/nl'
import { assemblePack } from './assemblePack'

export default assemblePack('nl-NL', import.meta.glob('./nl-NL/*.json', { eager: true }), kit)
