/*
 * German pack; a JSON file added to its folder joins by itself.
 */
import kit from 'element-plus/es/locale/lang/de'
import { assemblePack } from './assemblePack'

export default assemblePack('de-DE', import.meta.glob('./de-DE/*.json', { eager: true }), kit)
