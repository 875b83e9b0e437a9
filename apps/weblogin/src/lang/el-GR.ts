import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./el-GR/*.json', { eager: true, import: 'default' }))
