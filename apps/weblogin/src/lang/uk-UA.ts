import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./uk-UA/*.json', { eager: true, import: 'default' }))
