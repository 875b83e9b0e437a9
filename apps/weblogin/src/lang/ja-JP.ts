import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./ja-JP/*.json', { eager: true, import: 'default' }))
