import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./tr-TR/*.json', { eager: true, import: 'default' }))
