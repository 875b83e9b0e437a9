import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./vi-VN/*.json', { eager: true, import: 'default' }))
