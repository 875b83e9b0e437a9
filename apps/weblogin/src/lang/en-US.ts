import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./en-US/*.json', { eager: true, import: 'default' }))
