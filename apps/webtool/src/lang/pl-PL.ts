/*
 * Polish pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/pl'
import { assemblePack } from './assemblePack'

export default assemblePack('pl-PL', import.meta.glob('./pl-PL/*.json', { eager: true }), kit)
