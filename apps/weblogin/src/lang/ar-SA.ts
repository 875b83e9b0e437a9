import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./ar-SA/*.json', { eager: true, import: 'default' }))
