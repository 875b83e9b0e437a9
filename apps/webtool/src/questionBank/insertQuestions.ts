import { painted } from '@teaching/painted'
import { insertIntoBoard } from '../shell/host/tellHost'
import { showOpaqueLoadingMask } from '../shell/utils/loadingMask'
import { askWithoutPictures } from '../sheets/askWithoutPictures'
import { drawElement } from '../sheets/drawElement'
import { type Pictures, readPictures } from '../sheets/pictures'
import { whenTypeset } from '../ui/typesetFormulas'
import type { CheckedQuestion } from './store'

export interface InsertQuestionBankItem { questionPic: string; answerPic: string; questionType: string }

const scale = 1.5

/** Hands pictures of the ticked questions to the host, in the order of ticking. */
export async function insertQuestions(questions: CheckedQuestion[]): Promise<boolean> {
  // Answers come a frame after their questions, and formulas after both.
  await painted()
  const [pictures] = await Promise.all([readPictures(questions.flatMap(({ question, answer }) => [question, answer])), whenTypeset()])
  if (pictures.missing && !await askBelowMask(pictures.missing)) return false
  return insertIntoBoard('insert questions', drawQuestions(questions, pictures), (host, items) => host.insertQuestionBank(JSON.stringify(items)))
}

/** The mask over the work would cover the question. */
async function askBelowMask(missing: number): Promise<boolean> {
  showOpaqueLoadingMask(false)
  const goesOn = await askWithoutPictures(missing)
  if (goesOn) showOpaqueLoadingMask()
  return goesOn
}

async function drawQuestions(questions: CheckedQuestion[], pictures: Pictures): Promise<InsertQuestionBankItem[]> {
  const draw = async (block: HTMLElement) => {
    // On the board a short question takes no more room than it needs; the spare pixels keep its lines from breaking.
    block.style.width = 'fit-content'
    block.style.width = `${Math.ceil(block.offsetWidth) + 2}px`
    try {
      return (await drawElement(block, { scale, pictures })).toDataURL('image/png')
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
