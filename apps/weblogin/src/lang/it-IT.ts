import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./it-IT/*.json', { eager: true, import: 'default' }))
