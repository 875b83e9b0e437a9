import type { AncientViewStyle } from '../useAncient'

export enum CreateStepView { info = 1, content = 2, translation = 3 }

/** A step that the teacher has reached in the poem editor. */
export interface CreateStepRecord {
  step: number
  /** The primary button, which leads on. */
  btnText: string
  /** Heads the page. */
  title: string
  /** What was on show before. */
  from: AncientViewStyle
  view: CreateStepView
}

export const createSteps: Omit<CreateStepRecord, 'from'>[] = [
  { step: 1, btnText: '填写正文', title: '一、填写诗词信息', view: CreateStepView.info },
  { step: 2, btnText: '填写翻译', title: '二、填写正文', view: CreateStepView.content },
  { step: 3, btnText: '完成创建', title: '三、填写翻译（选填）', view: CreateStepView.translation },
]
