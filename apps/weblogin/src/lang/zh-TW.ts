import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./zh-TW/*.json', { eager: true, import: 'default' }))
