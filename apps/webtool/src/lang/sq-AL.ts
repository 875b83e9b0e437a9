// The kit has no texts in this language.
import kit from 'element-plus/es/locale/lang/en'
import { assemblePack } from './assemblePack'

export default assemblePack('sq-AL', import.meta.glob('./sq-AL/*.json', { eager: true }), kit)
