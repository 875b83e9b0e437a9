import { useAction } from '@teaching/forms'
import { debounce } from 'lodash-es'
import { onScopeDispose } from 'vue'
import { runForTeacher } from '../shell/http/runForTeacher'

/** What a form's button and Enter start, once they have been left alone for a moment. A failure is told, if only once. */
export function useSubmit(name: string, action: () => Promise<unknown>) {
  const { isBusy, run } = useAction(name, () => runForTeacher(name, action))
  const submit = debounce(run, 300)
  onScopeDispose(submit.cancel)
  return { isBusy, submit }
}
