import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./fr-FR/*.json', { eager: true, import: 'default' }))
