import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./ro-RO/*.json', { eager: true, import: 'default' }))
