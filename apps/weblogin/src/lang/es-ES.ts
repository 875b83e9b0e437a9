import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./es-ES/*.json', { eager: true, import: 'default' }))
