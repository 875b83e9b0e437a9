import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./th-TH/*.json', { eager: true, import: 'default' }))
