import type { UserConfig } from 'vite'

/**
 * Puts all that the given screens need into two files, beside the start's: what speaks to the services, which most other
 * screens need as well, and the rest. The build would make a file of each small part that screens share, and every file
 * costs a slow whiteboard time of its own: forty of them made a sixth of a start.
 */
export function fewFiles(services: RegExp, screens: RegExp): UserConfig['build'] {
  return {
    rolldownOptions: {
      output: {
        codeSplitting: {
          // Each group takes along whatever its modules import, but for what an earlier one has.
          groups: [
            { name: 'start', tags: ['$initial'] },
            { name: 'services', test: services },
            { name: 'screens', test: screens },
          ],
        },
      },
    },
  }
}
