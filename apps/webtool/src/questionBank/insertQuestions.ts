import type { CheckedQuestion } from './store'

export interface InsertQuestionBankItem { questionPic: string; answerPic: string; questionType: string }

const scale = 1.5

/** Draws the ticked questions and hands them to the host, in the order of ticking. */
export async function insertQuestions(questions: CheckedQuestion[]): Promise<void> {
  const { snapdom } = await import('@zumer/snapdom')
  const draw = async (block: HTMLElement) =>
    (await snapdom.toCanvas(block, { scale, dpr: 1, backgroundColor: '#fff' })).toDataURL('image/png')
  const items: InsertQuestionBankItem[] = []
  for (const { question, answer, questionType } of questions) {
    items.push({ questionPic: await draw(question), answerPic: await draw(answer), questionType })
  }
  window._webview?.insertQuestionBank(JSON.stringify(items))
}
