import { createPinia } from 'pinia'

/** The app's one store container; code outside components reaches the stores through it. */
export const stores = createPinia()
