/*
 * Greek pack, built from its folder's JSON files and Element Plus's texts.
 */
import kit from 'element-plus/es/locale/lang/el'
import { assemblePack } from './assemblePack'

export default assemblePack('el-GR', import.meta.glob('./el-GR/*.json', { eager: true }), kit)
