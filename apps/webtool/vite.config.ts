import { appConfig } from '../../packages/build/appConfig.ts'

export default appConfig(import.meta.dirname, {
  // In single modules the drawing library leaves out what no screen uses. Its eraser has to extend the same classes.
  resolve: { alias: [{ find: /^fabric$/, replacement: 'fabric/es' }] },
})
