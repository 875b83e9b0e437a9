/*
 * Builds a small web page from the seeded text that fits the name and language in the address.
 */
import { Answer, file } from '../exchange.ts'
import documents from '../seed/documents.json' with { type: 'json' }
import { defineService } from '../service.ts'

const style = 'max-width:720px;margin:0 auto;padding:24px;color:#1f2937;font:16px/1.7 system-ui,"PingFang SC","Microsoft YaHei",sans-serif'

/** Agreements and policies. Their names carry products and versions, "zumbraPrivacy2.1-2", that make no difference here. */
export default defineService({
  base: '/services/documents',
  routes: {
    'GET /protocol/:name/:language'({ params }) {
      // The first subject contained in the name wins, so the order of the seed matters if a name
      // contains two.
      const document = Object.entries(documents).find(([subject]) => params.name!.includes(subject))?.[1]
      // Only these two exact spellings give Chinese; "zh" or "cn" gets English.
      const language = /^(CN|zh-CN)$/.test(params.language!) ? 'zh' : 'en'
      // Must come before the destructuring, which would throw without a document.
      if (!document) return new Answer(404, {})
      const { title, sections } = document[language]
      const text = sections.map(([heading, paragraph]) => `<h2>${heading}</h2><p>${paragraph}</p>`).join('')
      return file(`<!doctype html><html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title><body style='${style}'><h1>${title}</h1>${text}</body></html>`, 'text/html; charset=utf-8')
    },
  },
})
