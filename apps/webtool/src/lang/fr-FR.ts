import kit from 'element-plus/es/locale/lang/fr'
import { assemblePack } from './assemblePack'

export default assemblePack('fr-FR', import.meta.glob('./fr-FR/*.json', { eager: true }), kit)
