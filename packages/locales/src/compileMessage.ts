import { compile, type MessageCompiler } from '@intlify/core-base'

/** Almost every text is plain, and parsing each of them takes a slow whiteboard long enough to see. */
export const compileMessage: MessageCompiler = (message, context) =>
  typeof message === 'string' && !/[{@|\\]/.test(message) ? () => message : compile(message, context)
