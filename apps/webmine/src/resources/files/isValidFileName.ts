const forbidden = /[?#&=|"'<>*%\\\u0000-\u001F]|\.\.|\/\// // oxlint-disable-line no-control-regex -- control characters are what is refused

/** Whether the storage and the services take a name for a new file or folder. */
export function isValidFileName(name: string): boolean {
  return name.trim() !== ''
    && name === name.trim()
    && new TextEncoder().encode(name).length <= 1023
    && !forbidden.test(name)
    && !name.startsWith('.')
    && !name.endsWith('.')
}
