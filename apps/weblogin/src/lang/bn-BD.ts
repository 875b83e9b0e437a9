import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./bn-BD/*.json', { eager: true, import: 'default' }))
