/*
 * Italian pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/it'
import { assemblePack } from './assemblePack'

export default assemblePack('it-IT', import.meta.glob('./it-IT/*.json', { eager: true }), kit)
