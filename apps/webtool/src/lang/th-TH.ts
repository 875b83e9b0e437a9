/*
 * Thai pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/th'
import { assemblePack } from './assemblePack'

export default assemblePack('th-TH', import.meta.glob('./th-TH/*.json', { eager: true }), kit)
