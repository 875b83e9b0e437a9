// The kit has no texts in this language.
import kit from 'element-plus/es/locale/lang/en'
import { assemblePack } from './assemblePack'

export default assemblePack('ga-IE', import.meta.glob('./ga-IE/*.json', { eager: true }), kit)
