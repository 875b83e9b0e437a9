import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./fa-IR/*.json', { eager: true, import: 'default' }))
