/** The player's two sets of colours, as custom properties. */
export type PlayerTheme = 'light' | 'dark'

export const playerColours: Record<PlayerTheme, Record<string, string>> = {
  light: { '--stage': '#eee', '--bar': '#fff', '--around-bar': 'none', '--counter': '#fafafa', '--counter-text': '#888888' },
  dark: { '--stage': '#000', '--bar': 'rgba(34,34,34,0.9)', '--around-bar': '#000000', '--counter': '#333333', '--counter-text': '#ccc' },
}
