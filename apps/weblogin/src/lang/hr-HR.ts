import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./hr-HR/*.json', { eager: true, import: 'default' }))
