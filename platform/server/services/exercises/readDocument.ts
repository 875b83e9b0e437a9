import { images as mammothImages, convertToHtml } from 'mammoth'
import { plainText, type QuestionContent, readQuestions } from '../../store/exercises/readQuestions.ts'

export type SavePicture = (bytes: Buffer, type: string) => string

/** The two ways to write a document: each answer below its question, or all of them at the end. */
export type DocumentType = '1' | '2'

const block = /<\/?(?:p|h[1-6]|ol|ul|li)(?: [^>]*)?>/

/** Reads the questions of a Word document; its pictures are kept where the others lie. */
export async function readDocument(bytes: Uint8Array, type: DocumentType, savePicture: SavePicture): Promise<QuestionContent[]> {
  const { value: html } = await convertToHtml({ buffer: Buffer.from(bytes) }, {
    convertImage: mammothImages.imgElement(async (image) => ({ src: savePicture(await image.readAsBuffer(), image.contentType) })),
  })
  const paragraphs = html
    .split(/(<table.*?<\/table>)/s)
    .flatMap((part) => (part.startsWith('<table') ? [part] : part.split(block)))
    .filter(Boolean)
    .flatMap(splitOptions)
  return readQuestions(type === '2' ? bringAnswersBack(paragraphs) : paragraphs)
}

/** Short options often stand in one line. */
function splitOptions(html: string): string[] {
  return /^\s*A\s*[.．、]/.test(plainText(html)) ? html.split(/(?:\s|&nbsp;)+(?=[B-L]\s*[.．、])/) : [html]
}

/** Puts each answer of the end below its question, and the name of the group in front of it. */
export function bringAnswersBack(paragraphs: string[]): string[] {
  const questions = new Map<string, string[]>()
  let group = ''
  let label = ''
  let lines: string[] = []
  for (const html of paragraphs) {
    const text = plainText(html).trim()
    const [, heading] = /^[一二三四五六七八九十]+\s*、\s*(.{2,3}题)/.exec(text) ?? []
    const [, number] = /^(\d+)\s*[.．、]/.exec(text) ?? []
    if (heading) group = `【${heading}】`
    else if (/^(参考)?答案[:：]?$/.test(text)) label = '【答案】'
    else if (number) {
      lines = questions.get(number) ?? []
      questions.set(number, lines)
      lines.push(html.replace(/\d+\s*[.．、]\s*/, label || group))
    } else {
      lines.push(html)
    }
  }
  return [...questions.values()].flat()
}
