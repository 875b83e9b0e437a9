/*
 * English pack; the packs' test compares its keys with the Chinese ones.
 */
import kit from 'element-plus/es/locale/lang/en'
import { assemblePack } from './assemblePack'

export default assemblePack('en-US', import.meta.glob('./en-US/*.json', { eager: true }), kit)
