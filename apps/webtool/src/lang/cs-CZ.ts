/*
 * Czech pack, with Element Plus's Czech texts copied in under `elementLocale`.
 */
import kit from 'element-plus/es/locale/lang/cs'
import { assemblePack } from './assemblePack'

export default assemblePack('cs-CZ', import.meta.glob('./cs-CZ/*.json', { eager: true }), kit)
