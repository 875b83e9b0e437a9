/** Filled in by the build. */
declare const __APP_INFO__: {
  pkg: { name: string; version: string }
  lastBuildTime: string
  commitHash: string
}
