/*
 * Russian pack: JSON files by namespace, Element Plus's texts under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/ru'
import { assemblePack } from './assemblePack'

export default assemblePack('ru-RU', import.meta.glob('./ru-RU/*.json', { eager: true }), kit)
