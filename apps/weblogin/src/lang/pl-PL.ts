import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./pl-PL/*.json', { eager: true, import: 'default' }))
