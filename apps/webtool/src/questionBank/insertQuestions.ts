import { painted } from '@teaching/painted'
import { insertIntoBoard } from '../shell/host/tellHost'
import { whenTypeset } from '../ui/typesetFormulas'
import type { CheckedQuestion } from './store'

export interface InsertQuestionBankItem { questionPic: string; answerPic: string; questionType: string }

const scale = 1.5

/** Hands pictures of the ticked questions to the host, in the order of ticking. */
export function insertQuestions(questions: CheckedQuestion[]): Promise<boolean> {
  return insertIntoBoard('insert questions', drawQuestions(questions), (host, items) => host.insertQuestionBank(JSON.stringify(items)))
}

async function drawQuestions(questions: CheckedQuestion[]): Promise<InsertQuestionBankItem[]> {
  const { snapdom } = await import('@zumer/snapdom')
  // Answers come a frame after their questions, and formulas after both.
  await painted()
  await whenTypeset()
  const draw = async (block: HTMLElement) => {
    // On the board a short question takes no more room than it needs; the spare pixels keep its lines from breaking.
    block.style.width = 'fit-content'
    block.style.width = `${Math.ceil(block.offsetWidth) + 2}px`
    try {
      return (await snapdom.toCanvas(block, { scale, dpr: 1, backgroundColor: '#fff' })).toDataURL('image/png')
    } finally {
      block.style.width = ''
    }
  }
  const items: InsertQuestionBankItem[] = []
  for (const { question, answer, questionType } of questions) {
    items.push({ questionPic: await draw(question), answerPic: await draw(answer), questionType })
  }
  return items
}
