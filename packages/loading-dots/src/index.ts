export { default as LandingPage } from './LandingPage.vue'
export { default as LoadingDots } from './LoadingDots.vue'
