import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./sq-AL/*.json', { eager: true, import: 'default' }))
