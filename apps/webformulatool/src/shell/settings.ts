/** What a deployment may change. */
export const settings = {
  /** The folder with the pictures of the keyboard: both key sprites and the icons. */
  pictures: import.meta.env.VITE_KEYBOARD_PICTURES || 'pictures/',
}
