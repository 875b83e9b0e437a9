import { defineService, oldSystem } from '../service.ts'
import { withOldToken } from '../store/signedIn.ts'

/** Takes what teachers report, such as a faulty question. */
export default defineService({
  base: '/services/lessons/cloudClass/resource/login',
  routes: {
    'POST /addOpinion': withOldToken(({ body }) => (body?.opinionContext ? oldSystem.success() : oldSystem.refusal('反馈信息不能为空'))),
  },
})
