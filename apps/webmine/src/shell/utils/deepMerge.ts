export { mergeWithArrayStrategy as deepMerge } from '@teaching/merging'
