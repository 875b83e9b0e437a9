import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./cs-CZ/*.json', { eager: true, import: 'default' }))
