import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./ms-MY/*.json', { eager: true, import: 'default' }))
