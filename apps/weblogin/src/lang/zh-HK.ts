import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./zh-HK/*.json', { eager: true, import: 'default' }))
