/** Texts asked for by a whole name, `t('common.title')`, or by one of a group, `t(`week.${day}`)`. */
const questions = /(?<!\w)t\((?:'([\w.-]+)'|`([\w.-]+)\.[^`.]*`)/g
/** Names that code hands on as data: `title: 'auth.login.title'`. Shorter ones may be anything. */
const longNames = /'([\w-]+(?:\.[\w-]+){2,})'/g

/** What code asks for by names that no text has. `texts` are the full names, `sources` the code by its paths. */
export function missingTexts(texts: Iterable<string>, sources: Record<string, string>): string[] {
  const known = new Set<string>()
  for (const name of texts) {
    for (let end = name.length; end > 0; end = name.lastIndexOf('.', end - 1)) known.add(name.slice(0, end))
  }
  return Object.entries(sources).flatMap(([path, source]) => {
    const places = ['', ...Array.from(source.matchAll(/useI18n\('([\w.]+)'\)/g), ([, namespace]) => `${namespace}.`)]
    const asked = [
      ...Array.from(source.matchAll(questions), ([, name, group]) => name ?? group!),
      ...Array.from(source.matchAll(longNames), ([, name]) => name!).filter((name) => known.has(name.split('.')[0]!)),
    ]
    return asked.filter((name) => !places.some((place) => known.has(place + name))).map((name) => `${path}: ${name}`)
  })
}
