import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./sk-SK/*.json', { eager: true, import: 'default' }))
