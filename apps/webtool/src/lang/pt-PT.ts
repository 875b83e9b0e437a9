/*
 * Portuguese pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/pt'
import { assemblePack } from './assemblePack'

export default assemblePack('pt-PT', import.meta.glob('./pt-PT/*.json', { eager: true }), kit)
