import '@teaching/design/index.css'
import 'virtual:svg-sprite'
import { bootstrap } from './shell/bootstrap'
import { initPreferences } from './shell/preferences/preferences'
import { namespace } from './shell/settings'

initPreferences(namespace)
void bootstrap()
