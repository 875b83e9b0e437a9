/*
 * Assembles the kk-KZ pack, Chinese in its texts, with Element Plus's Kazakh locale.
 */
import { assemblePack } from '@teaching/locales/pack'
import elementLocale from 'element-plus/es/locale/lang/kk'

export default assemblePack(import.meta.glob('./kk-KZ/*.json', { eager: true, import: 'default' }), elementLocale)
