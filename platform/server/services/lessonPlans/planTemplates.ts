/*
 * Builds the lesson plan templates that a teacher can start from: each has a cover address and an
 * HTML outline, with an empty paragraph under each step heading to write in.
 */
import type { Exchange } from '../../exchange.ts'
import { fileAddress } from '../../storage/fileAddress.ts'

interface Template { name: string; englishName?: string; cover: string; steps: [title: string, english: string][] }

/**
 * Ids follow the position in this list, 900 for the first and 902 for the third, so an entry put
 * in between shifts the ids behind it. An entry without englishName gets no English fields in its
 * row, so its English step titles can stay empty.
 */
const templates: Template[] = [
  { name: '新授课教案', englishName: 'New lesson', cover: 'lesson', steps: [['教学目标', 'Goals'], ['教学重难点', 'Key points'], ['教学过程', 'Steps'], ['板书设计', 'Board'], ['教学反思', 'Reflection']] },
  { name: '复习课教案', englishName: 'Revision lesson', cover: 'revision', steps: [['知识梳理', 'Overview'], ['典型例题', 'Examples'], ['巩固练习', 'Practice'], ['小结', 'Summary']] },
  { name: '实验课教案', cover: 'experiment', steps: [['实验目的', ''], ['实验器材', ''], ['实验步骤', ''], ['记录与结论', '']] },
]

export function planTemplates(exchange: Exchange) {
  return templates.map(({ name, englishName, cover, steps }, index) => {
    const coverPath = fileAddress(exchange, `/services/pictures/templates/${cover}.svg`)
    return {
      id: 900 + index,
      resourceName: name,
      parsingContent: outline(name, steps.map(([title]) => title)),
      coverPath,
      ...(englishName && { englishResourceName: englishName, englishParsingContent: outline(englishName, steps.map(([, title]) => title)), englishCoverPath: coverPath }),
    }
  })
}

function outline(title: string, steps: string[]): string {
  return `<h1>${title}</h1>${steps.map((step) => `<h2>${step}</h2><p><br></p>`).join('')}`
}
