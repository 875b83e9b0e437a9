/*
 * Stands in the built files for `import()`. On a dead line that fails, and browsers until today then give the same
 * failure for as long as the page stands, without asking again. So what they refuse comes as a copy, once the line is
 * back: a file that the browser already has stays the same one for all, and its state with it.
 */
{
  /** By address, where the code of a refused file comes from. */
  const places = new Map()

  const find = (address) => {
    let place = places.get(address)
    if (!place) {
      place = import(address).then(() => address, () => copy(address))
      places.set(address, place)
      place.catch(() => places.delete(address))
    }
    return place
  }

  const copy = async (address) => {
    const reply = await fetch(address)
    if (!reply.ok) throw new Error(`${address}: ${reply.status}`)
    let code = await reply.text()
    for (const [, , file] of code.matchAll(/\b(?:from|import)(["'`])(\.[^"'`]+)\1/g)) {
      code = code.replaceAll(file, await find(new URL(file, address).href))
    }
    code = code.replaceAll('import.meta.url', JSON.stringify(address))
    return URL.createObjectURL(new Blob([code], { type: 'text/javascript' }))
  }

  globalThis.importAgain = (file, base) => {
    const address = new URL(file, base).href
    return import(address).catch(async (error) => {
      // Code that has come and fails by itself would fail again.
      if (!/module/.test(error.message)) throw error
      const place = await find(address).catch(() => { throw error })
      return import(place)
    })
  }
}
