import { exerciseApi } from '../exerciseApi'
import { type HomeworkAssignment, type Id, isSame, type PaperAssignment } from '../records'
import { useBasketList } from '../stores/basketList'

const known = ['exerciseTitle', 'exerciseType', 'startTime', 'endTime'] as const
/** What was sent last, until its answer has come. */
let unanswered = ''
/** Another homework of the same title and times is another one. */
const answered = new Set<string>()

/** Answers the id of the new homework. On a bad line the class may have it though no answer came: then it isn't given again. */
export async function giveHomework(homework: HomeworkAssignment | PaperAssignment): Promise<Id> {
  const sent = JSON.stringify([homework, useBasketList().questions.map(({ id }) => id)])
  const given = sent === unanswered
    ? (await exerciseApi.shooleWorkList(homework.clazzIds[0]!)).list.find((row) => !answered.has(String(row.id)) && known.every((field) => isSame(row[field], homework[field])))
    : undefined
  unanswered = sent
  const id = given?.id ?? await exerciseApi.addShooleWork(homework)
  unanswered = ''
  answered.add(String(id))
  return id
}
