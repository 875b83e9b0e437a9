/*
 * Bengali pack: each JSON file's name becomes a namespace beside Element Plus's texts.
 */
import kit from 'element-plus/es/locale/lang/bn'
import { assemblePack } from './assemblePack'

export default assemblePack('bn-BD', import.meta.glob('./bn-BD/*.json', { eager: true }), kit)
