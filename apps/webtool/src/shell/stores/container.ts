import { createPinia } from 'pinia'
import persistedState from 'pinia-plugin-persistedstate'

/** The app's one store container; code outside components reaches the stores through it. */
export const stores = createPinia()
/** Stores that name an option `persist` outlast the page. */
stores.use(persistedState)
