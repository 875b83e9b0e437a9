import { logFailure } from '@teaching/failure-log'
import { partLoaders } from '@teaching/forms/partLoaders'

/** Every page brings the client along, and the routes come before it. */
export const { loadDialog, loadLater, loadQuietly, behindFrame, tellFailedPages } = partLoaders(() => {
  import('../shell/http').then(({ tellNoAnswer }) => tellNoAnswer(), (error: unknown) => logFailure('tell a dead line', error))
})
