/*
 * Korean pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/ko'
import { assemblePack } from './assemblePack'

export default assemblePack('ko-KR', import.meta.glob('./ko-KR/*.json', { eager: true }), kit)
