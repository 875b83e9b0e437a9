/*
 * Starts the platform once on a port that the system picks, passes the number to the tests, where
 * `Board` injects it, and returns the function that shuts everything down.
 */
import type { AddressInfo } from 'node:net'
import type { TestProject } from 'vitest/node'
import { createPlatform } from '../../platform/server/createPlatform.ts'

declare module 'vitest' {
  export interface ProvidedContext {
    platformPort: number
  }
}

export default async function startPlatform(project: TestProject): Promise<() => void> {
  const platform = await createPlatform()
  await new Promise<void>((resolve) => { platform.listen(0, resolve) })
  project.provide('platformPort', (platform.address() as AddressInfo).port)
  return () => {
    platform.closeAllConnections()
    platform.close()
  }
}
