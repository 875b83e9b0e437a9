import { createPinia } from 'pinia'
import { createPersistedState } from 'pinia-plugin-persistedstate'
import { namespace } from '../settings'
import { secureStorage } from './secureStorage'

/** The stores of the app; the fields that each names outlast the page, enciphered. */
export const stores = createPinia()
stores.use(createPersistedState({ storage: secureStorage, key: (id) => `${namespace}-${id}` }))
