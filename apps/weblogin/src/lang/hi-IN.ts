import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./hi-IN/*.json', { eager: true, import: 'default' }))
