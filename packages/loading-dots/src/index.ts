export { default as LoadingDots } from './LoadingDots.vue'
