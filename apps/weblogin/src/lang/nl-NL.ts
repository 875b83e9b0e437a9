import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./nl-NL/*.json', { eager: true, import: 'default' }))
