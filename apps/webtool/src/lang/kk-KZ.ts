/*
 * Kazakh pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/kk'
import { assemblePack } from './assemblePack'

export default assemblePack('kk-KZ', import.meta.glob('./kk-KZ/*.json', { eager: true }), kit)
