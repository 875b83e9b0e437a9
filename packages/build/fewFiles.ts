import type { UserConfig } from 'vite'

/**
 * Puts all that the given screens need into two files, beside the start's: what speaks to the services, which most other
 * screens need as well, and the rest. The build would make a file of each small part that screens share, and every file
 * costs a slow whiteboard time of its own: forty of them made a sixth of a start. `parts` are what light screens take from
 * the given ones; without a file of their own they would bring all the rest along.
 */
export function fewFiles({ parts, services, screens }: { parts?: RegExp; services: RegExp; screens: RegExp }): UserConfig['build'] {
  return {
    rolldownOptions: {
      output: {
        codeSplitting: {
          // Each group takes along whatever its modules import, but for what an earlier one has.
          groups: [
            { name: 'start', tags: ['$initial'] },
            ...(parts ? [{ name: 'parts', test: parts }] : []),
            { name: 'services', test: services },
            { name: 'screens', test: screens },
          ],
        },
      },
    },
  }
}
