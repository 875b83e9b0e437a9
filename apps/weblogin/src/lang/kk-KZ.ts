import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./kk-KZ/*.json', { eager: true, import: 'default' }))
