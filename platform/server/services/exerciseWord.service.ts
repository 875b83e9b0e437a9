/*
 * Hands out two sample documents and turns an uploaded Word document into questions of the
 * signed-in teacher. An upload passes its checks in order: a file, a known chapter, a readable
 * format, at least one question, and an answer to each. Only then is the first question saved, so
 * a refusal leaves none behind. Pictures go to the object store while the document is being read,
 * because the questions' HTML needs their addresses.
 */
import { randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { file, type UploadedFile } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { exercises } from '../store/exercises.ts'
import { textbookOfChapter } from '../store/exercises/curriculum.ts'
import { withOldToken } from '../store/signedIn.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { objects } from '../storage/ObjectStore.ts'
import { questionRow } from './exercises/questionRow.ts'
import { readDocument } from './exercises/readDocument.ts'

const samples = join(import.meta.dirname, '../seed/wordSamples')
const wordType = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'

/** Old binary documents begin with it. */
const binarySignature = 'd0cf11e0'

/** Sample documents, and the import of those that teachers have written. */
export default defineService({
  base: '/api/exercise/word',
  routes: {
    'GET /downExpreseOne': withOldToken(async () => file(await readFile(join(samples, 'answers-below.docx')), wordType)),
    'GET /downExpreseTwo': withOldToken(async () => file(await readFile(join(samples, 'answers-at-end.docx')), wordType)),

    /** All questions of a document become the teacher's own, or none. */
    'POST /upload': withOldToken(async (exchange, { userId }) => {
      const { world, body } = exchange
      // The file is recognised by being an object, whatever its field is called; text fields are
      // passed over.
      const uploaded = Object.values(body ?? {}).find((field): field is UploadedFile => typeof field === 'object')
      const chapterId = Number(body?.chapterId)
      if (!uploaded) return oldSystem.refusal('请选择Word文档')
      if (!textbookOfChapter(chapterId)) return oldSystem.refusal('请选择章节')
      // Checked before reading, so that these documents get advice of their own instead of the
      // general message that they can't be opened.
      if (Buffer.from(uploaded.bytes.slice(0, 4)).toString('hex') === binarySignature) {
        return oldSystem.refusal('暂不支持旧版 .doc 文档，请在 Word 中另存为 .docx 后再上传')
      }
      // Any documentType other than '2' is read as '1', with each answer below its question.
      const questions = await readDocument(uploaded.bytes, body.documentType === '2' ? '2' : '1', (bytes, type) => {
        // The random name keeps pictures apart, and the extension comes from the second half of
        // the type: image/png gives .png.
        const name = `exercises/${randomUUID()}.${type.split('/')[1]}`
        objects(world).put(name, type, { chunks: [bytes], size: bytes.length })
        return fileAddress(exchange, `/files/${name}`)
      }).catch(() => undefined)
      // undefined means that reading or storing a picture failed; an empty array means that the
      // document opened but held no questions.
      if (!questions) return oldSystem.refusal('文档无法打开，请上传Word文档')
      if (!questions.length) return oldSystem.refusal('文档中没有找到习题，请参照示例文档的格式')
      // answer2 is a text or an array of blanks, and length covers both. The index starts at 0,
      // hence the + 1 in the message.
      const incomplete = questions.findIndex(({ answer1, answer2 }) => !answer1 && !answer2.length)
      if (incomplete >= 0) return oldSystem.refusal(`第${incomplete + 1}题没有答案，请补充后再上传`)
      // The teacher's list begins with the latest: the document's first question comes last.
      const saved = questions.toReversed().map((question) => exercises(world).save({ ...question, teacherId: userId, chapterId })!)
      // Turned round once more, so that the answer follows the order of the document.
      return oldSystem.success(saved.toReversed().map((question) => questionRow(world, question)))
    }),
  },
})
