/*
 * Starts the page, and puts a message in the editor's place if that throws.
 */
import './styles/index.css'
import { showFailure } from './shell/showFailure.ts'
import { startPage } from './shell/startPage.ts'

try {
  startPage()
} catch (error) {
  showFailure(error)
}
