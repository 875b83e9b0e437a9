/*
 * Hungarian pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/hu'
import { assemblePack } from './assemblePack'

export default assemblePack('hu-HU', import.meta.glob('./hu-HU/*.json', { eager: true }), kit)
