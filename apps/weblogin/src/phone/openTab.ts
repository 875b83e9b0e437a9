/** Phones have no host that would open a window. */
export function openTab(address: string): void {
  window.open(address, '_blank', 'noopener')
}
