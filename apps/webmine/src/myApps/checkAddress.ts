const scheme = /^(?:https?|ftps?):\/\//i
const host = /^(?:(?!-)[^\s.@!#$%^&*?]{1,65}\.)+[a-z]{2,6}/

/** Whether a text can be the address of a website; what follows the host's name is free. */
export function isAddress(text: string): boolean {
  return host.test(text.replace(scheme, ''))
}

export function withScheme(address: string): string {
  return scheme.test(address) ? address : `https://${address}`
}
