import { appConfig } from '../../packages/build/appConfig.ts'
import { fewFiles } from '../../packages/build/fewFiles.ts'

export default appConfig(import.meta.dirname, {
  build: fewFiles(/\/shell\/http\/defHttp\.ts$/, /\/exerciseBook\/(ExerciseBooks|menu\/ExerciseBookMenu|bank\/ExerciseBank)\.vue$|\/questionBank\/QuestionBank\.vue$/),
  // In single modules the drawing library leaves out what no screen uses. Its eraser has to extend the same classes.
  resolve: { alias: [{ find: /^fabric$/, replacement: 'fabric/es' }] },
})
