import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./pt-PT/*.json', { eager: true, import: 'default' }))
