import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./da-DK/*.json', { eager: true, import: 'default' }))
