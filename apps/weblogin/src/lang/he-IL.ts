import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./he-IL/*.json', { eager: true, import: 'default' }))
