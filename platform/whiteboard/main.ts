/*
 * Loads the design tokens before the page's styles, then mounts the app.
 */
import '@teaching/design/tokens.css'
import './style.css'
import { createApp } from 'vue'
import App from './App.vue'

createApp(App).mount('#whiteboards')
