import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./de-DE/*.json', { eager: true, import: 'default' }))
