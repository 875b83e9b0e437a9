export { default as DialogFrame } from './DialogFrame.vue'
export type { DialogProps } from './DialogProps'
