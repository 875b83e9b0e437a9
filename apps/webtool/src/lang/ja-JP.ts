/*
 * Japanese pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/ja'
import { assemblePack } from './assemblePack'

export default assemblePack('ja-JP', import.meta.glob('./ja-JP/*.json', { eager: true }), kit)
