import { appConfig } from '../../packages/build/appConfig.ts'
import { fewFiles } from '../../packages/build/fewFiles.ts'

export default appConfig(import.meta.dirname, {
  build: fewFiles({
    parts: /\/packages\/(arrow-keys|press|loaded|in-time)\/|\/ui\/ShownPicture\.vue$|\/shell\/(host\/(useHostOffers|tellHost)|utils\/showToast)\.ts$/,
    services: /\/shell\/http\/defHttp\.ts$/,
    screens: /\/exerciseBook\/(ExerciseBooks|menu\/ExerciseBookMenu|bank\/ExerciseBank)\.vue$|\/questionBank\/QuestionBank\.vue$/,
  }),
  // In single modules the drawing library leaves out what no screen uses. Its eraser has to extend the same classes.
  resolve: { alias: [{ find: /^fabric$/, replacement: 'fabric/es' }] },
})
