import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./ko-KR/*.json', { eager: true, import: 'default' }))
