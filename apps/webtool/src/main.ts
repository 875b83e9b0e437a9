/*
 * Styles and the sprite are imported before the app starts.
 */
import '@teaching/design/index.css'
import 'virtual:svg-sprite'
import { startApp } from './shell/startApp'

startApp()
