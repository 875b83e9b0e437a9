/*
 * Spanish pack; the code passed must match the folder's name in the paths.
 */
import kit from 'element-plus/es/locale/lang/es'
import { assemblePack } from './assemblePack'

export default assemblePack('es-ES', import.meta.glob('./es-ES/*.json', { eager: true }), kit)
