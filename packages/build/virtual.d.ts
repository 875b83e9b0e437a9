declare module 'virtual:svg-sprite' {}
declare module 'virtual:svg-sprite/*' {}

/** The settings of a build: `.env.production` of each app names them. */
interface ImportMetaEnv {
  readonly [setting: `VITE_${string}`]: string | undefined
}
