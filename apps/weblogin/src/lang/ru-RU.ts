import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./ru-RU/*.json', { eager: true, import: 'default' }))
