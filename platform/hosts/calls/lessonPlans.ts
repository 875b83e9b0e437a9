/*
 * Puts what the lesson-plan calls bring onto the whiteboard through `host.show`, as text or
 * pictures; `ChangePageTitle` is accepted and changes nothing.
 */
import { defineHostFeature } from '../calls.ts'
import type { HostKind } from '../types.ts'

const kinds: HostKind[] = ['Windows', 'QT']

/** What the desktop hosts do for lesson plans; the Android host has none of it. */
export default defineHostFeature({
  calls: {
    CreateSuccess: { kinds, run: (host, id: unknown, name: string) => host.show('CreateSuccess', { text: `${name} (${String(id)})` }) },
    ChangePageTitle: { kinds, run: () => {} },
    BeginDownload: { kinds, run: (host, address: string, name = '') => host.show('BeginDownload', { text: `${name} ${address}` }) },
    OpenCourseware: { kinds, run: (host, id: number) => host.show('OpenCourseware', { text: String(id) }) },
    InsertQuestionBank: {
      kinds,
      run(host, questions: string) {
        // Each question goes out just before its answer, so two records give four pictures:
        // question 1, answer 1, question 2, answer 2. An empty list shows nothing.
        for (const { questionPic, answerPic } of JSON.parse(questions) as { questionPic: string; answerPic: string }[]) {
          host.show('InsertQuestionBank', { picture: questionPic })
          host.show('InsertQuestionBank', { picture: answerPic })
        }
      },
    },
  },
})
