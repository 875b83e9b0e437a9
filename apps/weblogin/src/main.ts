import '@teaching/design/index.css'
import 'virtual:svg-sprite'
import { keepFocus } from '@teaching/kept-focus'
import { guardPresses } from '@teaching/press'
import { bootstrap } from './shell/bootstrap'
import { initPreferences } from './shell/preferences/preferences'
import { namespace } from './shell/settings'

guardPresses()
keepFocus()
initPreferences(namespace)
void bootstrap()
