import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'

/** The settings with which an app is built for this platform, so that keys and salts stand in one place only. */
export function appSettings(app: string): Record<string, string> {
  return parseEnv(readFileSync(join(import.meta.dirname, '../../apps', app, '.env.platform'), 'utf8')) as Record<string, string>
}
