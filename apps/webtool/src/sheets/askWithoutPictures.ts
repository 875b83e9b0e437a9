import { useI18n } from '../shell/locale/LocalI18n'
import { askSure } from '../ui/askSure'

/** Whether to go on although so many pictures would be empty frames. Who says no may try again. */
export const askWithoutPictures = (count: number): Promise<boolean> => askSure(useI18n().t('common.goOnWithoutPictures', { count }))
