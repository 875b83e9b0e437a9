import '@teaching/design/index.css'
import 'virtual:svg-sprite'
import { keepFocus } from '@teaching/kept-focus'
import { pressEnterOnce } from '@teaching/press/pressEnterOnce'
import { bootstrap } from './shell/bootstrap'
import { initPreferences } from './shell/preferences/preferences'
import { namespace } from './shell/settings'

keepFocus()
pressEnterOnce()
initPreferences(namespace)
void bootstrap()
