import { AmsMethods } from '@mathjax/src/js/input/tex/ams/AmsMethods.js'
import { Configuration } from '@mathjax/src/js/input/tex/Configuration.js'
import { CommandMap } from '@mathjax/src/js/input/tex/TokenMap.js'

/** `\xlongequal[below]{above}` is the long "=" of chemistry, with the conditions of a reaction. */
const commands = new CommandMap('longEqual', { xlongequal: [AmsMethods.xArrow!, '='.charCodeAt(0), 7, 7] })
Configuration.create('longEqual', { handler: { macro: [commands.name] } })
