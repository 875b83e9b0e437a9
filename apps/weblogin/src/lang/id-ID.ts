import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./id-ID/*.json', { eager: true, import: 'default' }))
