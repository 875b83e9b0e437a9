/*
 * Turns a homework and the submissions of a class into the figures that teachers see: a row for
 * lists, a report by student and a report by question. All three rest on the share of right marks
 * in a submission, which runs from 0 to 1 and becomes a percentage only on output. Averages over
 * students weigh each submission alike. Students who handed nothing in appear only in countTotal
 * and don't lower the averages.
 */
import type { SchoolClass } from '../../store/classes.ts'
import { type Homework, type Submission, submissionsOf } from '../../store/homework.ts'
import { timeText } from '../../timeText.ts'

/** Bands of accuracy by their upper end, in percent. */
const bands = [[59, '0~59%'], [69, '60~69%'], [79, '70~79%'], [89, '80~89%'], [100, '90~100%']] as const

/**
 * Without marks the share is 0; dividing by the length would give NaN, which would spread into the
 * averages and the ranking.
 */
const share = (marks: boolean[]) => (marks.length ? marks.filter(Boolean).length / marks.length : 0)
const average = (values: number[]) => (values.length ? values.reduce((sum, value) => sum + value, 0) / values.length : 0)
const percent = (value: number) => `${Math.round(value * 100)}%`

/** Best first; of two equals the quicker. */
const ranked = (submissions: Submission[]) =>
  submissions.toSorted((one, other) => share(other.marks) - share(one.marks) || one.seconds - other.seconds)

export function homeworkRow(homework: Homework, schoolClass: SchoolClass) {
  const { id, exerciseTitle, exerciseType, startTime, endTime } = homework
  const submissions = submissionsOf(homework, schoolClass)
  // The status follows the clock at the time of the request: 0 before the start, 1 from the start
  // on, 2 from the very moment of endTime.
  const now = Date.now()
  return {
    id,
    exerciseTitle,
    exerciseType,
    startTime: timeText(startTime),
    endTime: timeText(endTime),
    exerciseStatus: now < startTime ? 0 : now < endTime ? 1 : 2,
    submitCount: submissions.length,
    countTotal: schoolClass.students.length,
    averageAccuracy: percent(average(submissions.map(({ marks }) => share(marks)))),
  }
}

export function studentReport(homework: Homework, schoolClass: SchoolClass) {
  // Ranked here because ranks below simply takes the first three.
  const submissions = ranked(submissionsOf(homework, schoolClass))
  const accuracies = submissions.map(({ marks }) => share(marks))
  // Finds the first band whose end isn't exceeded, so bands must stay in rising order. Rounding
  // down closes the gaps between them: 0.796 becomes 79 and falls into 70~79%, whereas 79.6 itself
  // would pass the end at 79 and land in 80~89%. The average uses percent, which rounds to the
  // nearest instead.
  const bandOf = (accuracy: number) => bands.find(([end]) => Math.floor(accuracy * 100) <= end)
  return {
    countTotal: schoolClass.students.length,
    submitCount: submissions.length,
    averageAccuracy: percent(average(accuracies)),
    duration: Math.round(average(submissions.map(({ seconds }) => seconds))),
    ratioDistribution: bands.map((band) => ({ sectio: band[1], count: accuracies.filter((accuracy) => bandOf(accuracy) === band).length })),
    ranks: submissions.slice(0, 3).map(({ studentName }) => ({ studentName })),
  }
}

export function answerReport(homework: Homework, schoolClass: SchoolClass) {
  const submissions = ranked(submissionsOf(homework, schoolClass))
  return {
    questionAnswerVos: homework.questions.map(({ id, title, questionTypes, options, answer1, answer2, parse }, index) => {
      // Marks belong to questions by position, so a submission's marks must keep the order of
      // homework.questions.
      const marks = submissions.map((submission) => submission.marks[index]!)
      // Empty for every type whose second answer is plain text, so the count of blanks is then 0
      // and answer2 becomes '[]'.
      const blanks = Array.isArray(answer2) ? answer2 : []
      return {
        id,
        title,
        questionTypes,
        ...Object.fromEntries(Object.entries(options).map(([letter, html]) => [`option${letter}`, html])),
        averageAccuracy: percent(share(marks)),
        studentMistakeNum: marks.filter((mark) => !mark).length,
        gapFillingAnswerCount: blanks.length,
        // Only blanks have their answers in the second field here.
        answer1: answer1 || (blanks.length ? '' : answer2),
        answer2: JSON.stringify(blanks),
        parse,
      }
    }),
    studentRespondences: submissions.map(({ studentName, marks }) => ({ studentName, averageAccuracy: percent(share(marks)) })),
  }
}
