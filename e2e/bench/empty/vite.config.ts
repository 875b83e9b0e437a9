/*
 * Hands this folder to `appConfig` and exports the config it returns.
 */
import { appConfig } from '../../../packages/build/appConfig.ts'

export default appConfig(import.meta.dirname)
