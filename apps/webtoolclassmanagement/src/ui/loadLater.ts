import { partLoaders } from '@teaching/forms/partLoaders'
import { tellNoAnswer } from '../shell/http'

export const { loadDialog } = partLoaders(tellNoAnswer)
