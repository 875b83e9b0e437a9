/*
 * Answers from a seed file that is read once, and makes up the questions of a knowledge point on
 * request by cycling through the seed's questions. Nothing is stored, so the same query gives the
 * same list again.
 */
import seed from '../seed/questionBank.json' with { type: 'json' }
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { withOldToken } from '../store/signedIn.ts'

/** Each knowledge point has as many; that is two full pages and a bit. */
const questionsOfPoint = 23

/**
 * The keys are phase and course written together without a separator, as knowledgeTree joins them.
 */
const trees = seed.trees as Record<string, unknown[]>
const subjects = seed.subjects as Record<string, string[]>

/** The question bank. */
export default defineService({
  base: '/services/lessons/quenfor/teacherReadyClass',
  routes: {
    'GET /forGradeSelectTree': withOldToken(() => oldSystem.success(seed.phases)),
    'GET /labelSearch': withOldToken(({ query }) =>
      oldSystem.success((subjects[query.get('labels') ?? ''] ?? []).map((name, index) => ({ id: index + 1, name })))),
    'GET /knowledgeTree': withOldToken(({ query }) => oldSystem.success(trees[`${query.get('phase')}${query.get('course')}`] ?? [])),
    'GET /getQType': withOldToken(() => oldSystem.success({ qtype: seed.types.map((name, index) => ({ id: index + 1, name })) })),
    'GET /testQuestionList/:page/:size': withOldToken((exchange) => oldSystem.success(listQuestions(exchange))),
  },
})

function listQuestions({ params, query }: Exchange) {
  const point = Number(query.get('knowledgeId'))
  const [page, size] = [Number(params.page), Number(params.size)]
  // Starts at a different seed question for each point and wraps round at the end. Point 5 has ids
  // 500 to 522, which stay clear of point 6 because there are fewer than a hundred.
  const all = Array.from({ length: questionsOfPoint }, (_, index) => {
    const { options, title, ...question } = seed.questions[(point + index) % seed.questions.length]!
    // Turns the list of options into optionA, optionB and so on; there are letters for five.
    const letters = Object.fromEntries(options.map((html, at) => [`option${'ABCDE'[at]}`, html]))
    return { id: point * 100 + index, title: title.replace('<p>', `<p>${index + 1}. `), ...question, ...letters }
  })
  // Filtering comes after numbering, so the titles keep their numbers from the full list and may
  // show gaps.
  const found = all.filter(({ qtype, diff }) =>
    (!query.get('qtype') || qtype === query.get('qtype')) && (!query.get('diff') || String(diff) === query.get('diff')))
  // Pages count from 1: page 3 of size 10 takes positions 20 to 29, which leaves three of 23. The
  // total counts all matches.
  return { list: found.slice((page - 1) * size, page * size), total: found.length }
}
