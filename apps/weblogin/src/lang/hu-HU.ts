import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./hu-HU/*.json', { eager: true, import: 'default' }))
