import { assemblePack } from '@teaching/locales/pack'

export default assemblePack(import.meta.glob('./zh-CN/*.json', { eager: true, import: 'default' }))
